# Shared by ./play and ./test: what a machine must have, and how it gets there.

say() { printf '%s\n' "$*" >&2; }

# Root and CI are not asked. Without a terminal nobody can answer, and Ctrl+D is no yes.
agrees() {
    if [ "$(id -u)" = 0 ] || [ "${CI:-}" = true ]; then return 0; fi
    [ -t 0 ] || return
    printf '%s [Y/n] ' "$1" >&2
    read -r answer || { say; return 1; }
    case "$answer" in [nN]*) return 1 ;; esac
}

# The first .NET with an SDK for the game becomes the one of this shell and of the finished program, which looks neither into PATH nor into a home.
find_sdk() {
    for dotnet in dotnet "$DOTNET_ROOT/dotnet" "$HOME/.dotnet/dotnet" "$HOME/.dotnet/vornhale/dotnet" /usr/local/share/dotnet/dotnet; do
        # "10.0.100 [/usr/share/dotnet/sdk]", or "[C:\Program Files\dotnet\sdk]" and Windows' line end. Asked from outside, where no
        # global.json hides any.
        sdk=$(cd / && "$dotnet" --list-sdks 2>/dev/null | sed -n 's|^10\.0\.[0-9]* \[\(.*\)[/\\]sdk].*|\1|p' | head -n 1)
        if [ -n "$sdk" ]; then
            # A colon within it would end it in PATH.
            ! command -v cygpath >/dev/null || sdk=$(cygpath "$sdk")
            export DOTNET_ROOT="$sdk" PATH="$sdk:$PATH"
            return
        fi
    done
    return 1
}

# The maker's script takes what it left half-finished for an SDK the next time. So it works in a new folder, and only what runs leaves that.
fetch_sdk() (
    say "Downloading the .NET 10 SDK. This can take a few minutes."
    # shellcheck disable=SC2046
    need_packages ca-certificates $(command -v wget >/dev/null || echo curl)
    own="$HOME/.dotnet/vornhale"
    mkdir -p "$HOME/.dotnet" && new=$(mktemp -d "$own.XXXXXX") || exit
    trap 'rm -rf "$new"' EXIT
    trap 'exit 1' HUP INT TERM

    script=https://dot.net/v1/dotnet-install.sh
    if command -v curl >/dev/null; then curl -fsSL -o "$new/install" $script; else wget -qO "$new/install" $script; fi || exit
    # A network that wants a login first answers with a page of its own.
    bash -n "$new/install" 2>/dev/null || exit
    # The archive is too large for some systems' /tmp. Where a copy fails on a full disk, the script goes on and calls that installed: so its
    # archive is unpacked once more, and tar tells whether all of it found room.
    if ! errors=$({ TMPDIR="$new" bash "$new/install" --channel 10.0 --install-dir "$new/theirs" --no-path --keep-zip --zip-path "$new/archive" &&
        mkdir "$new/sdk" && tar -xzf "$new/archive" -C "$new/sdk"; } 2>&1 >/dev/null </dev/null); then
        printf '%s\n' "$errors" | tail -n 3 >&2
        exit 1
    fi
    cd / && "$new/sdk/dotnet" --version >/dev/null 2>&1 || exit
    [ ! -e "$own" ] || mv "$own" "$new/old"
    mv "$new/sdk" "$own"
)

need_sdk() {
    # The SDK of a bare system finds no language data; the game needs none.
    export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1 DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1
    find_sdk && return
    # The maker's script knows no Windows.
    if [ "${OS:-}" != Windows_NT ] && agrees "The game needs the .NET 10 SDK, a download of about 230 MB. Install it now?"; then
        # Ubuntu has a package of it, Debian has none.
        if apt-cache show dotnet-sdk-10.0 >/dev/null 2>&1; then install_packages dotnet-sdk-10.0 && find_sdk && return; fi
        fetch_sdk && find_sdk && return
    fi
    say "The .NET 10 SDK is missing. Get it from https://dotnet.microsoft.com/download/dotnet/10.0 and try again."
    exit 1
}

# Installs Debian packages that are not there yet, if whoever plays agrees. Returns 1 when something stays missing.
need_packages() {
    command -v dpkg-query >/dev/null 2>&1 || return 0
    missing=""
    installed=$(dpkg-query -W -f '${Package} ${Status}\n' "$@" 2>/dev/null)
    for package in "$@"; do
        case "$installed" in *"$package install ok installed"*) ;; *) missing="$missing $package" ;; esac
    done
    [ -n "$missing" ] || return 0

    if [ "$(id -u)" != 0 ] && ! command -v sudo >/dev/null 2>&1; then
        say "Missing:$missing. An administrator can install that: apt-get install$missing"
        return 1
    fi
    if ! agrees "The game needs$missing. Install with sudo?"; then
        say "Continuing without:$missing. To install that later: sudo apt-get install$missing"
        return 1
    fi
    # shellcheck disable=SC2086
    install_packages $missing
}

install_packages() {
    as_root=sudo
    [ "${CI:-}" != true ] || as_root="sudo -n"
    [ "$(id -u)" != 0 ] || as_root=""
    say "Installing: $*"
    # A failed update is no reason to stop: the lists that are there may do.
    $as_root apt-get update -qq </dev/null >/dev/null 2>&1
    if ! $as_root env DEBIAN_FRONTEND=noninteractive apt-get -o DPkg::Lock::Timeout=120 install -y -qq --no-install-recommends "$@" </dev/null >/dev/null 2>&1; then
        say "Could not install: $*"
        return 1
    fi
}

need_graphics() { need_packages libgl1 libgl1-mesa-dri libx11-6 libxcursor1 libxrandr2 libxinerama1 libxi6 libxext6; }

need_virtual_display() { need_packages xvfb xauth; }

# Where there is none, as on macOS, the real one has to do.
on_virtual_display() {
    if command -v xvfb-run >/dev/null; then xvfb-run -a -s "-screen 0 1920x1080x24" "$@"; else "$@"; fi
}
