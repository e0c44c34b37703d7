#!/usr/bin/env python3
"""Packs deployment/ServerByCountry.json into assets/ServerByCountry.zip, locked with a deployment's archive password.

  server_by_country.py [DEPLOYMENT]   after a change of the table, and for a deployment other than the local one
"""
import json, pathlib, shutil, subprocess, sys, tempfile

ROOT = pathlib.Path(__file__).resolve().parent.parent
deployment = pathlib.Path(sys.argv[1]) if len(sys.argv) > 1 else ROOT / 'deployment/local.json'
password = json.loads(deployment.read_text())['archivePassword']
with tempfile.TemporaryDirectory() as folder:
    shutil.copy(ROOT / 'deployment/ServerByCountry.json', f'{folder}/ServerByCountry')
    subprocess.run(['zip', '-qX', '-P', password, 'packed.zip', 'ServerByCountry'], cwd=folder, check=True)
    shutil.copy(f'{folder}/packed.zip', ROOT / 'assets/ServerByCountry.zip')
