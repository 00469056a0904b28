# Shared by ./play, ./test and .ci/run: finds what the game needs on this machine, and installs what is missing.

say() { printf '%s\n' "$*" >&2; }

# Asks a question. Root and CI always agree. Without a terminal nobody can answer, which counts as no, and so does Ctrl+D.
agrees() {
    if [ "$(id -u)" = 0 ] || [ "${CI:-}" = true ]; then return 0; fi
    [ -t 0 ] || return
    printf '%s [Y/n] ' "$1" >&2
    read -r answer || { say; return 1; }
    case "$answer" in [nN]*) return 1 ;; esac
}

# Finds the first .NET with an SDK for the game. This shell uses it from then on, and so does the finished game, through DOTNET_ROOT: it searches
# neither PATH nor home folders.
find_sdk() {
    for dotnet in dotnet "$DOTNET_ROOT/dotnet" "$HOME/.dotnet/dotnet" "$HOME/.dotnet/vornhale/dotnet" /usr/local/share/dotnet/dotnet; do
        # Prints "10.0.100 [/usr/share/dotnet/sdk]", or "[C:\Program Files\dotnet\sdk]" with a Windows line ending. Run from /, where no global.json
        # can hide an SDK.
        sdk=$(cd / && "$dotnet" --list-sdks 2>/dev/null | sed -n 's|^10\.0\.[0-9]* \[\(.*\)[/\\]sdk].*|\1|p' | head -n 1)
        if [ -n "$sdk" ]; then
            # The colon of "C:" would split the path in PATH.
            ! command -v cygpath >/dev/null || sdk=$(cygpath "$sdk")
            export DOTNET_ROOT="$sdk" PATH="$sdk:$PATH"
            return
        fi
    done
    return 1
}

# Microsoft's install script takes its own half-finished download for an SDK the next time. So it works in a new folder, and the SDK is moved out only
# once it runs.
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
    # A network with a login page may have sent that page instead of the script.
    bash -n "$new/install" 2>/dev/null || exit
    # The archive is too large for /tmp on some systems. If the disk fills up while copying, the script carries on and reports success. So its archive
    # is unpacked once more, as tar does notice when there is no room.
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
    # On a minimal system the SDK stops because it finds no language data (ICU). The game needs none.
    export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1 DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1
    find_sdk && return
    # Microsoft's install script does not work on Windows.
    if [ "${OS:-}" != Windows_NT ] && agrees "The game needs the .NET 10 SDK, a download of about 230 MB. Install it now?"; then
        # Ubuntu has a package for it, Debian has none.
        if apt-cache show dotnet-sdk-10.0 >/dev/null 2>&1; then install_packages dotnet-sdk-10.0 && find_sdk && return; fi
        fetch_sdk && find_sdk && return
    fi
    say "The .NET 10 SDK is missing. Get it from https://dotnet.microsoft.com/download/dotnet/10.0 and try again."
    exit 1
}

# Installs those of the given Debian packages that are missing, if the player agrees. Returns 1 if any are still missing afterwards.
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
    # Carries on if the update fails: the old package lists may be good enough.
    $as_root apt-get update -qq </dev/null >/dev/null 2>&1
    if ! $as_root env DEBIAN_FRONTEND=noninteractive apt-get -o DPkg::Lock::Timeout=120 install -y -qq --no-install-recommends "$@" </dev/null >/dev/null 2>&1; then
        say "Could not install: $*"
        return 1
    fi
}

need_graphics() { need_packages libgl1 libgl1-mesa-dri libx11-6 libxcursor1 libxrandr2 libxinerama1 libxi6 libxext6; }

need_virtual_display() { need_packages xvfb xauth; }

# Runs a command on a virtual display, or on the real one if there is no xvfb-run, as on macOS.
on_virtual_display() {
    if command -v xvfb-run >/dev/null; then xvfb-run -a -s "-screen 0 1920x1080x24" "$@"; else "$@"; fi
}
