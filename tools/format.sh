#!/usr/bin/env bash
# Writes all code the way .clang-format says; with --check it only names what isn't written so.
set -euo pipefail
cd "$(dirname "$0")/.."
how=(-i)
[ "${1:-}" != --check ] || how=(--dry-run --Werror)
git ls-files -z '*.cpp' '*.h' | xargs -0 -P "$(nproc)" -n 50 clang-format-19 "${how[@]}"
