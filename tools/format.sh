#!/usr/bin/env bash
# Writes all code the way .clang-format says; with --check it only names what isn't written so.
set -euo pipefail
cd "$(dirname "$0")/.."
how=(-i)
[ "${1:-}" != --check ] || how=(--dry-run --Werror)
# Also the new ones in the project's folders, but not those that have been removed, which git still lists.
mapfile -t folders < <(git ls-files | cut -d/ -f1 | uniq)
if ! git ls-files -coz --exclude-standard "${folders[@]}" | grep -zE '\.(cpp|h)$' |
     grep -zvxFf <(git ls-files --deleted) | xargs -0 -P "$(nproc)" -n 50 clang-format-19 "${how[@]}"; then
  [ "${1:-}" != --check ] || echo "tools/format.sh writes it so."
  exit 1
fi
