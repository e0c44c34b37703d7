#!/usr/bin/env bash
# run.sh PROGRAM NAME: feeds the corpus to a fuzzer. With LONG_TESTS set it also looks for new inputs for a minute; what
# breaks the program is left in build/fuzz/ and belongs into the corpus once the fault is mended.
set -euo pipefail
program=$1 name=$2 found=build/fuzz/$2
mkdir -p "$found"
if [ -n "${LONG_TESTS:-}" ]; then
  exec "$program" -max_total_time=60 -timeout=60 -artifact_prefix="$found-" "$found" "tests/fuzz/$name"
fi
exec "$program" -runs=0 -artifact_prefix="$found-" "tests/fuzz/$name"
