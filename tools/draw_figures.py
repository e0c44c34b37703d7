#!/usr/bin/env python3
"""Writes the rigs and effects that come with the program, and their pictures, from tools/figures/.
Only whoever changes one of them runs it; what lies in bundles is made by the build.
"""
import json, pathlib

import drawing
from figures import backgrounds, bestiary, colosseum, effects, floater, job, job_looks, rigging, ship, weapons

ROOT = pathlib.Path(__file__).resolve().parent.parent


def as_lines(value, depth):
    """JSON with a line for each member down to that depth."""
    if not depth or not isinstance(value, dict) or not value:
        return json.dumps(value)
    members = ',\n'.join(f'{json.dumps(key)}: {as_lines(each, depth - 1)}' for key, each in value.items())
    return '{\n  ' + members.replace('\n', '\n  ') + '\n}'


def write_data(path, data, depth=2):
    drawing.write_whole(ROOT / f'{path}.json', (as_lines(data, depth) + '\n').encode())


def write_sprite(name, picture):
    drawing.write_whole(ROOT / f'scenes/sprites/{name}.png',
                        drawing.run(['rsvg-convert'], rigging.document(picture).encode()))


def in_grey(picture):
    """So that a missing enemy is nobody in particular."""
    grey = '<filter id="grey"><feColorMatrix type="saturate" values="0"/></filter>'
    return picture | {'svg': f'{grey}<g filter="url(#grey)">{picture["svg"]}</g>'}


write_data('assets/rigs/job', job.rig())
write_sprite('figure-standby-job', job.SHEET.picture(job_looks.stand_by(), .5))
write_sprite('weapon-bow', weapons.picture(weapons.bow(), .6))

standby = floater.rig()
standby['pages']['body']['picture'] = 'figure-standby'
write_data('assets/rigs/standby', standby)
write_sprite('figure-standby', in_grey(bestiary.sheet(3, 1, 0, 0)))

for number, attribute in enumerate(['void', 'fire', 'water', 'wind']):  # the small enemies of hunts
    write_sprite(f'figure-wisp-{attribute}', bestiary.sheet(3, 1, number, 0))
    write_sprite(f'figure-wisp-rare-{attribute}', bestiary.sheet(3, 1, number, 1))

write_data('assets/rigs/guild_ship', ship.rig())
write_sprite('guild-ship', ship.picture(ship.LOOKS[1], [660, 460], (-320, -300, 660)))

for name, draw in colosseum.DRAWINGS.items():
    write_sprite(name, draw())

write_sprite('effect-sheet', effects.sheet())
for name, effect in effects.built_in().items():
    write_data(f'assets/effects/{name}', effect)

write_data('scenes/common/stage/BattleBackgroundSpriteView', backgrounds.layers(), depth=1)
