#!/usr/bin/env python3
"""Clients ask the servers for too much, at every call that the game knows and on every kind of line. Another player's
calls are answered within a second all the while, and the servers stay small.

  greedy_clients.py BUILD_FOLDER

Their log stays in BUILD_FOLDER/greedy-clients.
"""
import base64, collections, ctypes, hashlib, hmac, http.client, json, multiprocessing, os, pathlib, re, resource, socket
import struct, threading, time

from programs import ROOT, Programs, free_port

LONGEST_ANSWER = 1  # second
MOST_MEMORY = 500  # MB
LISTED = 500  # is let through, and more is not
MB = 1 << 20
HIGH_NUMBER = 10**18  # of a player's first call to the partner's service, and to others without a session

DEPLOYMENT = json.loads((ROOT / 'deployment/local.json').read_text())
REGION = DEPLOYMENT['regions']['US']


def sign(key, data):
    return base64.b64encode(hmac.digest(key.encode(), data, 'sha256'))


def middle(data):
    return data[(len(data) - 16) // 2:][:16]


BODY_KEY = middle(base64.b64encode(middle(hmac.digest(
    DEPLOYMENT['hashKey'].encode(), (DEPLOYMENT['hashSalt'] + DEPLOYMENT['cryptKey']).encode(), 'sha256'))))


def cipher(data, vector, encrypts):
    library, key = ctypes.CDLL('libcrypto.so.3'), ctypes.create_string_buffer(512)
    out = ctypes.create_string_buffer(len(data))
    (library.AES_set_encrypt_key if encrypts else library.AES_set_decrypt_key)(BODY_KEY, 128, key)
    library.AES_cbc_encrypt(data, out, ctypes.c_size_t(len(data)), key, ctypes.create_string_buffer(vector), encrypts)
    return out.raw


def seal(data):
    vector, padding = os.urandom(16), 16 - len(data) % 16
    return vector + cipher(data + bytes([padding]) * padding, vector, True)


def pack(value):
    """MessagePack, as the game's calls have it."""
    if value is None:
        return b'\xc0'
    if isinstance(value, bool):
        return b'\xc3' if value else b'\xc2'
    if isinstance(value, int):
        return b'\xd3' + struct.pack('>q', value)
    if isinstance(value, str):
        return b'\xdb' + struct.pack('>I', len(value.encode())) + value.encode()
    if isinstance(value, list):
        return b'\xdd' + struct.pack('>I', len(value)) + b''.join(map(pack, value))
    return b'\xdf' + struct.pack('>I', len(value)) + b''.join(pack(key) + pack(item) for key, item in value.items())


def post(path, body, headers={}):
    """The status, headers and body of the answer; None for whoever is cut off."""
    line = http.client.HTTPConnection('127.0.0.1', PORT, timeout=60)
    try:
        line.request('POST', path, body, headers)
        answer = line.getresponse()
        return answer.status, answer.headers, answer.read()
    except (ConnectionError, http.client.HTTPException):
        return None
    finally:
        line.close()


class Player:
    """With an installation of their own."""

    def __init__(self):
        self.uuid, self.key, self.token, self.session = os.urandom(16).hex(), os.urandom(16).hex(), None, None
        body = json.dumps({'appId': REGION['partnerAppId'], 'uuid': self.uuid, 'signingKey': self.key}).encode()
        post('/partner/payment_initialized', body, {'X-App-Signature': sign(REGION['paymentAppSecret'], body)})
        _, _, answer = self.call('/api/login', {'locale': 'de_DE'})
        answer = cipher(answer[16:], answer[:16], False)
        self.session = re.search(rb'sessionId\W*?([0-9a-f]{32})', answer)[1].decode()
        self.id = re.search(rb'userId(.)', answer, re.DOTALL)[1][0]  # of the first 127 players

    def call(self, path, payload):
        body = seal(pack({'uuid': self.uuid, 'sessionId': self.session, 'actionToken': self.token, 'payload': payload}))
        digest, number = base64.b64encode(hashlib.sha1(body).digest()), b'%d' % HIGH_NUMBER
        answer = post(path, body, {'X-call-number': number, 'X-post-signature': sign(self.key, digest),
                                   'X-path-signature': sign(self.key, b'\n'.join([path.encode(), digest, number]))})
        self.token = answer and answer[1]['X-ACTION-TOKEN'] or self.token
        return answer


class PatientPlayer(threading.Thread):
    """Goes on with the game, and notes how long that takes."""

    def __init__(self):
        super().__init__(daemon=True)
        self.player, self.slowest, self.attack, self.is_done = Player(), {}, '', False
        self.player.call('/api/deck/get_deck_data_list', {})  # has gear from then on, for those who ask for profiles

    def run(self):
        while not self.is_done:
            attack, start = self.attack, time.monotonic()
            answer = self.player.call('/api/user/get_user_data', {})
            assert answer and answer[0] == 200, f'during {attack}: {answer}'
            self.slowest[attack] = max(self.slowest.get(attack, 0), time.monotonic() - start)
            time.sleep(.02)


def calls_of_game():
    """What each of them sends: {'/api/card/sell': {'cardDataIdList': 'int32[]'}}"""
    calls, fields = {}, {}
    for line in (ROOT / 'game/net/wire.txt').read_text().splitlines():
        if line.startswith('/'):
            fields = calls[line] = {}
        elif line.startswith('  -> '):
            name, kind = line[5:].split(': ', 1)
            fields[name] = kind.rstrip('?')
    return calls


def value(kind, listed, letters):
    if kind.endswith('[]'):
        return [value(kind[:-2], 1, 1)] * listed
    return {'text': 'm' * letters, 'bool': True}.get(kind, 1 if kind.startswith('int') else {})


def make_all_calls(listed, letters):
    player = Player()
    for path, fields in calls_of_game().items():
        answer = player.call(path, {name: value(kind, listed, letters) for name, kind in fields.items()})
        if answer and answer[0] in (401, 403):  # has left this account
            player = Player()


def write_replies():
    """Each answer has the whole thread."""
    player = Player()
    for number in range(300):
        player.call('/api/bbs/new_reply', {'bbsThreadDataId': 1, 'lastNumber': 0, 'comment': f'{number} ' + 'm' * 200})


def ask_for_documents(operation, request):
    return json.loads(post(f'/services/documents/{operation}', json.dumps(request))[2])


def open_recording():
    """Of the first battle of the season, which is fought for its first reader."""
    player = Player()
    project = {'project': 'local-battles', 'apiKey': 'local-key-of-battles'}
    account = {**project, 'eMail': f'user{player.id:09}@test', 'password': 'sesame'}
    signature = sign(player.key, f"{account['eMail']} sesame {HIGH_NUMBER}".encode()).decode()
    ask_for_documents('create_user', {**account, 'number': HIGH_NUMBER, 'signature': signature})
    request = {**project, **ask_for_documents('sign_in', account), 'query': {'collection': 'GvgSituationHistory_1_1'}}
    assert len(ask_for_documents('read', request)) > 1000
    return json.dumps(request)


def read_recording():
    """On many lines at once."""
    lines = [threading.Thread(target=post, args=('/services/documents/read', RECORDING)) for _ in range(50)]
    [line.start() for line in lines], [line.join() for line in lines]


def read_no_recording():
    """Each line asks for another one, and leaves it lying."""
    lines = []
    for number in range(1, 90):
        request = RECORDING.replace('_1_1"', f'_1_{number}"')
        lines.append(socket.socket())
        lines[-1].setsockopt(socket.SOL_SOCKET, socket.SO_RCVBUF, 1)
        lines[-1].connect(('127.0.0.1', PORT))
        lines[-1].sendall('POST /services/documents/read HTTP/1.1\r\nHost: local\r\n'
                          f'Content-Length: {len(request)}\r\n\r\n{request}'.encode())
        lines[-1].recv(1)


def call_services():
    def report(*reports, device='d'):
        post('/services/reports', json.dumps({'device': device, 'reports': reports}))

    for count in (LISTED, 80_000):
        report(*[{'id': str(number)} for number in range(count)])
    for texts in (25, 2_000):
        report({'id': str(texts), 'values': ['m' * 9_000] * texts})
    for number in range(400):
        name = f'{number} ' + 'm' * 9_000
        report({'id': name, 'service': 'attribution', 'name': 'session'}, device=name)


class WebSocket:
    def __init__(self, path):
        self.line = socket.create_connection(('127.0.0.1', PORT), timeout=10)
        self.line.sendall(f'GET {path} HTTP/1.1\r\nHost: local\r\nConnection: Upgrade\r\nUpgrade: websocket\r\n'
                          'Sec-WebSocket-Version: 13\r\nSec-WebSocket-Key: AAAAAAAAAAAAAAAAAAAAAA==\r\n\r\n'.encode())

    def say(self, text):
        """False for whoever is cut off. The answer is left lying."""
        try:
            self.line.sendall(b'\x81\xff' + struct.pack('>Q', len(text)) + bytes(4) + text.encode())
            return True
        except (ConnectionError, TimeoutError):
            return False


def say_too_much():
    much = 'm' * (MB // 8)
    join = json.dumps({'room_id': 'chat_room_1', 'payload': much, 'redirect_url': '/json/lusko/join_room'})
    for path, texts in {'/socket.io/?larger': ['2' + 16 * 8 * much], '/socket.io/?pings': ['2' + much] * 1000,
                        '/socket.io/?spaces': [f'40/{number}{much},' for number in range(100)],
                        '/socket.io/?joins': ['40/march,', *['42/march,' + json.dumps(['room_join', join])] * 1000],
                        '/services/push/listen': [json.dumps({'device': much})] * 1000}.items():
        lines = [WebSocket(path) for _ in range(20)]
        for text in texts:
            lines = [line for line in lines if line.say(text)]


def say_nothing():
    resource.setrlimit(resource.RLIMIT_NOFILE, (2000, resource.getrlimit(resource.RLIMIT_NOFILE)[1]))
    lines = [socket.create_connection(('127.0.0.1', PORT)) for _ in range(1100)]
    time.sleep(5)


def read_nothing():
    content = ROOT / 'standin/data/content'
    largest = max(filter(pathlib.Path.is_file, content.rglob('*')), key=lambda file: file.stat().st_size)
    lines = []
    for _ in range(200):
        lines.append(socket.create_connection(('127.0.0.1', PORT)))
        lines[-1].sendall(f'GET /{largest.relative_to(content)} HTTP/1.1\r\nHost: local\r\n\r\n'.encode())
        time.sleep(.05)


def hurry():
    """More lines than one address may have. Each newcomer takes another's place, but not that of who has just come."""
    lines = collections.deque(maxlen=500)
    for _ in range(5000):
        lines.append(socket.create_connection(('127.0.0.1', PORT)))
        lines[-1].sendall(b'GET / HTTP/1.1\r\nHost: local\r\n\r\n')


ATTACKS = {'recordings': read_recording,
           'recordings that nobody reads': read_no_recording,
           'replies': write_replies,
           'calls with long lists': lambda: make_all_calls(100 * LISTED, 1),
           'calls with full lists': lambda: make_all_calls(LISTED, 1000),
           'calls with long texts': lambda: make_all_calls(1, MB // 8),
           'long calls': lambda: make_all_calls(1, 4 * MB),
           'reports': call_services,
           'long messages': say_too_much,
           'silent lines': say_nothing,
           'hurried lines': hurry,
           'lines that nobody reads': read_nothing}

PORT = free_port()
resource.setrlimit(resource.RLIMIT_NOFILE, (1024, resource.getrlimit(resource.RLIMIT_NOFILE)[1]))  # as on most machines
with Programs('greedy-clients') as programs:
    server = programs.start_server(PORT, '--clock', '2')
    RECORDING = open_recording()
    other = PatientPlayer()
    other.start()
    for other.attack, attack in ATTACKS.items():
        greedy = multiprocessing.Process(target=attack)
        greedy.start(), greedy.join()
        assert greedy.exitcode == 0 and other.is_alive(), other.attack
    other.is_done = True
    other.join()
    status = pathlib.Path(f'/proc/{server.process.pid}/status').read_text()
    memory = int(re.search(r'VmHWM:\s*(\d+)', status)[1]) // 1024
    print(*[f'{attack}: {seconds:.2f} s' for attack, seconds in other.slowest.items()], f'{memory} MB', sep='\n')
    assert max(other.slowest.values()) < LONGEST_ANSWER and memory < MOST_MEMORY
