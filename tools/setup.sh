# Shared by ./play and ./test: what a machine must have, and how it gets there.

say() { printf '%s\n' "$*" >&2; }

# The first .NET with an SDK for the game becomes the one of this shell and of the finished program, which looks neither into PATH nor into a home.
find_sdk() {
    for dotnet in dotnet "$DOTNET_ROOT/dotnet" "$HOME/.dotnet/dotnet"; do
        # "10.0.100 [/usr/share/dotnet/sdk]". Asked from outside, where no global.json hides any.
        sdk=$(cd / && "$dotnet" --list-sdks 2>/dev/null | sed -n 's|^10\.0\.[0-9]* \[\(.*\)/sdk]$|\1|p' | head -n 1)
        if [ -n "$sdk" ]; then
            export DOTNET_ROOT="$sdk" PATH="$sdk:$PATH"
            return
        fi
    done
    return 1
}

need_sdk() {
    # The SDK of a bare system finds no language data; the game needs none.
    export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1 DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1
    find_sdk && return
    say "The .NET 10 SDK is missing. Get it from https://dotnet.microsoft.com/download and try again."
    exit 1
}

# Installs Debian packages that are not there yet. Root just does it; others are asked first, or not at all where CI=true.
# Returns 1 when something stays missing.
need_packages() {
    command -v dpkg-query >/dev/null 2>&1 || return 0
    missing=""
    installed=$(dpkg-query -W -f '${Package} ${Status}\n' "$@" 2>/dev/null)
    for package in "$@"; do
        case "$installed" in *"$package install ok installed"*) ;; *) missing="$missing $package" ;; esac
    done
    [ -n "$missing" ] || return 0

    if [ "$(id -u)" = 0 ]; then
        as_root=""
    elif ! command -v sudo >/dev/null 2>&1; then
        say "Missing:$missing. Someone with the rights can install that: apt-get install$missing"
        return 1
    elif [ "${CI:-}" = true ]; then
        as_root="sudo -n"
    elif [ -t 0 ]; then
        printf 'The game needs%s. Install with sudo? [Y/n] ' "$missing" >&2
        read -r answer
        case "$answer" in [nN]*) say "Going on without:$missing"; return 1 ;; esac
        as_root="sudo"
    else
        say "Missing:$missing. Install that first: sudo apt-get install$missing"
        return 1
    fi

    say "Installing:$missing"
    # A failed update is no reason to stop: the lists that are there may do.
    $as_root apt-get update -qq </dev/null >/dev/null 2>&1
    # shellcheck disable=SC2086
    if ! $as_root env DEBIAN_FRONTEND=noninteractive apt-get -o DPkg::Lock::Timeout=120 install -y -qq --no-install-recommends $missing </dev/null >/dev/null 2>&1; then
        say "Could not install:$missing"
        return 1
    fi
}

need_graphics() { need_packages libgl1 libgl1-mesa-dri libx11-6 libxcursor1 libxrandr2 libxinerama1 libxi6 libxext6; }

need_virtual_display() { need_packages xvfb xauth; }

# Where there is none, as on macOS, the real one has to do.
on_virtual_display() {
    if command -v xvfb-run >/dev/null; then xvfb-run -a -s "-screen 0 1920x1080x24" "$@"; else "$@"; fi
}
