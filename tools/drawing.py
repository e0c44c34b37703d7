"""Makes pictures of drawings: recolours them, lays them over each other, and keeps what was drawn once."""
import colorsys, functools, hashlib, os, pathlib, re, subprocess, tempfile, unicodedata

import rasteriser

# Shared by all checkouts; a picture is found there by its drawing's text and how it is encoded.
CACHE = pathlib.Path(os.environ.get('XDG_CACHE_HOME') or pathlib.Path.home() / '.cache') / 'client-drawings'
LARGEST_PNG = 6_000  # bytes; anything larger becomes a WebP
WEBP = ['-q', '80', '-m', '4', '-sharp_yuv']
COLOUR = re.compile(r'#(?<!url\(#)(?<!href="#)(?<!&#)([0-9a-fA-F]{6}|[0-9a-fA-F]{3})\b')
ROOT_TAG = re.compile(r'<svg\b([^>]*)>')
NAMESPACES = 'xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink"'


@functools.cache
def shift(digits, hue, saturation, lightness):
    if len(digits) == 3:
        digits = ''.join(digit * 2 for digit in digits)
    h, l, s = colorsys.rgb_to_hls(*(part / 255 for part in bytes.fromhex(digits)))
    shifted = colorsys.hls_to_rgb((h + hue / 360) % 1, min(l * lightness, 1), min(s * saturation, 1))
    return '#' + bytes(round(part * 255) for part in shifted).hex()


def recolour(text, colours=None, hue=0, saturation=1, lightness=1):
    """Replaces the colours that are named, and shifts all others."""
    named = {old.lower(): new for old, new in (colours or {}).items()}
    shifts = (hue, saturation, lightness) != (0, 1, 1)

    def change(match):
        if match[0].lower() in named or not shifts:
            return named.get(match[0].lower(), match[0])
        return shift(match[1], hue, saturation, lightness)

    return COLOUR.sub(change, text) if named or shifts else text


def attributes(svg):
    return dict(re.findall(r'([\w:-]+)="([^"]*)"', ROOT_TAG.search(svg)[1]))


def size_of(svg):
    root = attributes(svg)
    sides = [root['width'], root['height']] if 'width' in root else root['viewBox'].split()[2:]
    return [float(side.removesuffix('px')) for side in sides]


def place(svg, prefix, box, crop=None, fit='contain', mirror=False, turn=0, alpha=1):
    """A drawing as a part of another. The prefix keeps its ids apart from those of the other parts."""
    root = attributes(svg)
    view = ' '.join(map(str, crop)) if crop else root.get('viewBox') or '0 0 {} {}'.format(*size_of(svg))
    inherited = ' '.join(f'{key}="{value}"' for key, value in root.items()
                         if re.match('fill|stroke|font|style|opacity|text', key))
    body = svg[ROOT_TAG.search(svg).end():svg.rindex('</svg>')]
    for name in (' id="', " id='", 'url(#', 'href="#', "href='#") if prefix else ():
        body = body.replace(name, name + prefix)
    aspect = {'contain': 'xMidYMid meet', 'cover': 'xMidYMid slice', 'stretch': 'none'}[fit]
    x, y, width, height = box
    move = f'translate({x + width / 2} {y + height / 2}) rotate({turn}) scale({-1 if mirror else 1} 1)'
    return (f'<g opacity="{alpha}" transform="{move}"><svg x="{-width / 2}" y="{-height / 2}" width="{width}" '
            f'height="{height}" viewBox="{view}" preserveAspectRatio="{aspect}" {inherited}>{body}</svg></g>')


def document(size, body):
    return f'<svg {NAMESPACES} width="{size[0]}" height="{size[1]}" viewBox="0 0 {size[0]} {size[1]}">{body}</svg>'


def width_of(text):
    """About so many letters' heights."""
    return sum({'Mn': 0}.get(unicodedata.category(letter), 1 if unicodedata.east_asian_width(letter) == 'W' else .62)
               for letter in text)


def run(command, data):
    result = subprocess.run(command, input=data, capture_output=True)
    if result.returncode:
        raise ValueError(result.stderr.decode().strip())
    return result.stdout


def draw(svg):
    """The picture's bytes."""
    kept = CACHE / hashlib.sha1(f'{LARGEST_PNG}{WEBP}{svg}'.encode()).hexdigest()
    if kept.exists():
        return kept.read_bytes()
    picture = rasteriser.png_of(svg, size_of(svg)) or run(['rsvg-convert'], svg.encode())  # that says what is wrong
    if len(picture) > LARGEST_PNG:
        picture = run(['cwebp', '-quiet', *WEBP, '-o', '-', '--', '-'], picture)
    write_whole(kept, picture)
    return picture


def write_whole(path, data):
    """Whoever reads the file meanwhile sees the old bytes or the new ones."""
    path.parent.mkdir(parents=True, exist_ok=True)
    with tempfile.NamedTemporaryFile(dir=path.parent, delete=False) as file:
        file.write(data)
    os.chmod(file.name, 0o644)
    os.replace(file.name, path)


def write_if_changed(path, data):
    if not path.is_file() or path.read_bytes() != data:
        write_whole(path, data)


def write_each_once(files):
    """Writes the files that differ from their bytes; those of the same bytes become hard links to one. A file is only
    ever replaced, never written into, so a later change to it leaves its twins as they are."""
    firsts = {}
    for path, data in files.items():
        first = firsts.setdefault(data, path)
        if first == path:
            write_if_changed(path, data)
        elif not (path.is_file() and path.samefile(first)):
            path.parent.mkdir(parents=True, exist_ok=True)
            link = path.with_name(f'{path.name}.{os.getpid()}.link')
            try:
                os.link(first, link)
                os.replace(link, path)
            except OSError:  # a file system without hard links
                write_if_changed(path, data)


def touch_stamp(stamp, inputs):
    """Tells the build that a tool has run, and in STAMP.d what it has read."""
    names = ' '.join(str(path).replace(' ', '\\ ') for path in sorted(inputs))
    pathlib.Path(f'{stamp}.d').write_text(f'{stamp}: {names}\n')
    stamp.touch()
