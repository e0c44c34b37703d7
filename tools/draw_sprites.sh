#!/usr/bin/env bash
# Draws the pictures under scenes/sprites/ from their drawings. Needs librsvg2-bin; only whoever changes one runs it.
set -euo pipefail
cd "$(dirname "$0")/../scenes/sprites"
for drawing in drawings/*.svg; do
  name=$(basename "$drawing" .svg)
  rsvg-convert "$drawing" -o "$name.png"
done
