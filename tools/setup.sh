#!/usr/bin/env bash
# Installs the Debian packages that are missing, then configures and builds one kind of build.
# Sourced by ./run and ./test: install_packages; build KIND TARGET…
set -euo pipefail
root=$(cd "$(dirname "${BASH_SOURCE[0]}")/.." && pwd)

install_packages() {
  if ! command -v apt-get >/dev/null; then
    echo "This is no Debian: tools/packages.txt lists what has to be installed here."
    return 0
  fi
  local missing
  mapfile -t missing < <(dpkg-query -W -f '${db:Status-Status} ${Package}\n' 2>/dev/null | sed -n 's/^installed //p' |
                         grep -vxFf - "$root/tools/packages.txt")
  [ ${#missing[@]} -eq 0 ] && return 0
  echo "Installing: ${missing[*]}"
  local as_root=()
  [ "$(id -u)" -eq 0 ] || as_root=(sudo)
  "${as_root[@]}" apt-get update -qq
  "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "${missing[@]}" >/dev/null
}

build() {
  local kind=$1
  shift
  local folder="$root/build/$kind"
  [ -d "$folder" ] || echo "Building for the first time, which takes a few minutes."
  [ -f "$folder/build.ninja" ] || cmake -S "$root" -B "$folder" -G Ninja -DKIND="$kind" -Wno-dev >/dev/null
  ln -sfn "build/$kind/compile_commands.json" "$root/compile_commands.json"
  # With huge pages the compiler takes a quarter of the page faults, which are dear on a virtual machine.
  local -x GLIBC_TUNABLES=glibc.malloc.hugetlb=1:glibc.malloc.top_pad=16777216
  local command=(ninja -C "$folder" -k 20 ${JOBS:+-j"$JOBS"})  # up to 20 faults at once
  if [ -t 1 ]; then
    "${command[@]}" "$@"  # shows each step
  else
    local line next=$((SECONDS + 60))
    "${command[@]}" "$@" 2>&1 | while IFS= read -r line; do
      if [[ ! $line =~ ^\[([0-9]+)/([0-9]+)\] ]]; then
        [[ $line =~ ^ninja:\ (Entering|no\ work)|^--\ |GLOB\ mismatch ]] || echo "$line"
      elif ((SECONDS >= next)); then
        echo "${BASH_REMATCH[1]} of ${BASH_REMATCH[2]} steps are done."
        next=$((SECONDS + 60))
      fi
    done
  fi
}
