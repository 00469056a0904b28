# Shared by ./play and ./test: what a machine must have, and how it gets there.

say() { printf '%s\n' "$*" >&2; }

need_sdk() {
    if ! command -v dotnet >/dev/null 2>&1 && [ -x "$HOME/.dotnet/dotnet" ]; then PATH="$HOME/.dotnet:$PATH"; fi
    if ! command -v dotnet >/dev/null 2>&1; then
        say "The .NET 10 SDK is missing. Get it from https://dotnet.microsoft.com/download and try again."
        exit 1
    fi
    case "$(dotnet --version 2>/dev/null)" in
        "" | [0-9].*) say "The .NET 10 SDK is missing; this machine has: $(dotnet --list-sdks | tr '\n' ' ')"; exit 1 ;;
    esac
    export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1
}

# Installs Debian packages that are not there yet. Root just does it; others are asked first, unless CI=true. Returns 1 when something stays missing.
need_packages() {
    command -v dpkg-query >/dev/null 2>&1 || return 0
    missing=""
    for package in "$@"; do
        dpkg-query -W -f '${Status}' "$package" 2>/dev/null | grep -q "ok installed" || missing="$missing $package"
    done
    [ -z "$missing" ] && return 0

    if [ "$(id -u)" = 0 ]; then
        as_root=""
    elif ! command -v sudo >/dev/null 2>&1; then
        say "Missing packages:$missing. Ask someone with the rights for: apt-get install$missing"
        return 1
    elif [ "${CI:-}" = true ]; then
        as_root="sudo -n"
    elif [ -t 0 ]; then
        printf 'Install%s with sudo? [Y/n] ' "$missing" >&2
        read -r answer
        case "$answer" in [nN]*) say "Going on without:$missing"; return 1 ;; esac
        as_root="sudo"
    else
        say "Missing packages:$missing. Install them with: sudo apt-get install$missing"
        return 1
    fi

    say "Installing$missing"
    # A failed update is no reason to stop: the lists that are there may do.
    $as_root apt-get update -qq </dev/null >/dev/null 2>&1
    # shellcheck disable=SC2086
    if ! $as_root env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends $missing </dev/null >/dev/null 2>&1; then
        say "Could not install:$missing"
        return 1
    fi
}
