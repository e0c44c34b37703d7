#!/usr/bin/env python3
"""Prints deployment/local.json with its servers on another port: deployment.py PORT; 0 is a free one."""
import pathlib, re, sys

FILE = pathlib.Path(__file__).resolve().parent.parent / 'deployment/local.json'


def with_port(port):
    text = FILE.read_text(encoding='utf-8')
    return text.replace(re.search(r'"gameServer": "http://[^/:"]+(:\d+)', text)[1], f':{port}')


if __name__ == '__main__':
    print(with_port(sys.argv[1]), end='')
