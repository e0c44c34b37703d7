"""Makes the files of docs/figures-and-effects.md out of drawings and poses.

Bones and the parts of a sheet are given where they are on the standing figure, as in a drawing: the feet at (0, 0),
y pointing down. Poses count as the engine does: y up, degrees counter-clockwise.
"""
import drawing
from figures.paint import RIM, lighting, lit, moved

GAP = 6
REST = {'turn': 0, 'offset': [0, 0], 'scale': [1, 1], 'alpha': 1}


class Sheet:
    """Finds room on a page for parts, which are name: (bone, box) with the box as (left, top, right, bottom)."""

    def __init__(self, bones, parts, width=768, flat=()):
        self.bones, self.parts, self.flat, self.corners = bones, parts, flat, {}
        x, y, bottom = GAP, GAP, 0
        for name in sorted(parts, key=lambda name: -self.extent(name)[1]):
            if x + self.extent(name)[0] + GAP > width:
                x, y = GAP, bottom + GAP
            self.corners[name] = x, y
            x, bottom = x + self.extent(name)[0] + GAP, max(bottom, y + self.extent(name)[1])
        self.size = [width, -(-(bottom + GAP) // 32) * 32]

    def extent(self, name):
        left, top, right, bottom = self.parts[name][1]
        return right - left, bottom - top

    def shift(self, name):
        return [corner - edge for corner, edge in zip(self.corners[name], self.parts[name][1])]

    def rect(self, name):
        return [*self.corners[name], *self.extent(name)]

    def show(self, name, **words):
        """An attachment. On another bone than its own, the part hangs there in the same way."""
        bone = self.parts[name][0]
        pivot = [at + shift for at, shift in zip(self.bones[bone][1:], self.shift(name))]
        return ({} if 'bones' in words else {'bone': bone}) | {'rect': self.rect(name), 'pivot': pivot} | words

    def placed(self, name, drawn):
        """A drawing may be a pair, whose second half shines by itself and gets neither shade nor outline."""
        solid, shining = drawn if isinstance(drawn, tuple) else ('', drawn) if name in self.flat else (drawn, '')
        (x, y), box, (width, height) = self.corners[name], self.parts[name][1], self.extent(name)
        return (f'<svg x="{x}" y="{y}" width="{width}" height="{height}" '
                f'viewBox="{box[0]} {box[1]} {width} {height}">{lit(solid, box)}{shining}</svg>')

    def picture(self, drawings, scale=1, rim=RIM):
        return picture(self.size, lighting(rim) + ''.join(self.placed(*each) for each in drawings.items()), scale)

    def still(self, rig, drawings):
        """The figure as its idle begins, as a drawing around its feet."""
        def first(track, usual):
            keys = rig['motions']['Idle']['tracks'].get(track, usual)
            return keys.get('around', 0) if isinstance(keys, dict) else keys[0][1] if is_keys(keys) else keys

        moves, body = {None: 'scale(1 -1)'}, lighting()
        for name, bone in rig['bones'].items():
            (x, y), (dx, dy), (sx, sy) = bone['at'], pair(first(f'{name}.offset', 0)), pair(first(f'{name}.scale', 1))
            moves[name] = (f'{moves[bone.get("parent")]} translate({x + dx} {y + dy}) '
                           f'rotate({first(f"{name}.turn", 0)}) scale({sx} {sy}) translate({-x} {-y})')
        for slot in (slot for slot in rig['slots'].values() if 'page' not in slot):
            shown = next(iter(slot.get('attachments', {'': slot}).values()))
            name = next(name for name in self.parts if self.rect(name) == shown['rect'])
            bone = shown.get('bone') or shown['bones'][0]
            (x, y), (dx, dy), (sx, sy) = rig['bones'][bone]['at'], shown.get('offset',
                    (0, 0)), pair(shown.get('scale', 1))
            body += (f'<g transform="{moves[bone]} translate({x + dx} {y + dy}) rotate({shown.get("turn", 0)}) scale({sx} {-sy}) '
                     f'translate({-shown["pivot"][0]} {-shown["pivot"][1]})">{self.placed(name, drawings.get(name, ""))}</g>')
        return body


def is_keys(track):
    return isinstance(track, list) and isinstance(track[0], list)


def pair(value):
    return value if isinstance(value, (list, tuple)) else (value, value)


def cropped(body, x, y, side, pixels):
    """The square around (x, y) as a picture."""
    return picture([side, side], moved(body, side / 2 - x, side / 2 - y), pixels / side)


def picture(size, body, scale=1):
    """As the words of a bundle's row."""
    return {'size': [round(side * scale) for side in size], 'svg': moved(body, scale=scale)}


def document(drawn):
    return drawing.document(drawn['size'], drawn['svg'])


def bones_of(bones):
    """From name: (parent, x, y)."""
    return {name: ({'parent': parent} if parent else {}) | {'at': [x, -y]} for name, (parent, x, y) in bones.items()}


def wave(height, around=0, lag=0, rounds=1):
    return ({'wave': height}
            | {k: v for k, v in dict(around=around, lag=round(lag, 2), rounds=rounds - 1 and rounds).items() if v})


def ripple(chain, height, around=0, lag=0, rounds=1):
    """Cloth, a tail or a wing: each bone follows the one before it."""
    return {f'{bone}.turn': wave(height, around, lag + .13 * i, rounds) for i, bone in enumerate(chain)}


def rounded(value):
    return ([rounded(each) for each in value] if isinstance(value, (list, tuple))
            else round(value, 2 if abs(value) < 3 else None))


def motion(*keys, tracks=None, trailing=None, **words):
    """From keys (time, pose[, easing]); a pose is track: value. The bones in `trailing` come so many seconds late."""
    length, made = keys[-1][0], {}
    for name in dict.fromkeys(name for key in keys for name in key[1]):
        bone, kind = name.rsplit('.', 1)
        values = [rounded(key[1].get(name, REST[kind])) for key in keys]
        late = (trailing or {}).get(bone, 0)
        times = [round(t + min(late, (length - t) / 2), 2) if t else 0 for t, *_ in keys]
        if any(value != values[0] for value in values):
            made[name] = [[time, value, *([] if late else key[2:])] for time, value, key in zip(times, values, keys)]
        elif values[0] != REST[kind]:
            made[name] = values[0]
    return {'length': length, 'ease': 'InOutSine', **words, 'tracks': made | (tracks or {})}


def like(name, earlier, whole):
    """The motion as a copy of an earlier one, with only the tracks in which it differs."""
    tracks = {track: REST[track.rsplit('.', 1)[1]] for track in earlier['tracks'] if track not in whole['tracks']}
    tracks |= {track: keys for track, keys in whole['tracks'].items() if keys != earlier['tracks'].get(track)}
    return whole | {'like': name, 'tracks': tracks}


def go(state, *when, fade=.12, at=None):
    return {'to': state, 'fade': fade} | ({'when': list(when)} if when else {}) | ({'at': at} if at else {})


def fighting_states(ready, attack_of):
    """What jobs and enemies share. `ready` are the ways out of every state that is free to act."""
    attacks = [go(f'Attack{n:02}', 'Action', f'RoleType == {n}', fade=.08) for n in range(1, 10)]
    attacks.append(go('Attack00', 'Action', fade=.08))
    ways = [*attacks, *ready, go('Damage', 'Damage', fade=.03)]
    states = {f'Attack{n:02}': attack_of(n) | {'next': go('BackStep', at=1, fade=.08)} for n in range(10)}
    return ways, states | {'BackStep': {'next': [*attacks, go('Idle', at=1)]},
                           'Damage': {'next': [*attacks, go('Idle', at=1)]},
                           'Dead': {'next': go('Idle', '!Dead', fade=.45)}}
