"""What tests of several programs share: each runs with a log of its own, until the test ends."""
import pathlib, shutil, socket, subprocess, sys, time

ROOT = pathlib.Path(__file__).resolve().parents[2]
BUILD = pathlib.Path(sys.argv[1]).resolve()
PATIENCE = 400  # seconds

sys.path.append(str(ROOT / 'tools'))
from deployment import with_port


def free_port():
    with socket.create_server(('127.0.0.1', 0)) as free:
        return free.getsockname()[1]


def records_of(player, name):
    """Of a player in world.json."""
    return next(value for key, value in player['records'].items() if key.endswith(name))


class Programs:
    """Their logs and pictures stay in this folder of the build."""

    def __init__(self, folder):
        self.folder, self.running = BUILD / folder, []
        shutil.rmtree(self.folder, ignore_errors=True)
        self.folder.mkdir()

    def __enter__(self):
        return self

    def __exit__(self, *_):
        for program in self.running:
            program.process.kill()

    def start(self, name, *command, **streams):
        self.running.append(Program(self.folder / f'{name}.log', command, streams))
        return self.running[-1]

    def deployment(self, name, port):
        path = self.folder / f'{name}.json'
        path.write_text(with_port(port))
        return path

    def start_server(self, port, *options):
        server = self.start('server', BUILD / 'standin_server', *options, self.deployment('server', port),
                            self.folder / 'world', 'played')
        server.wait_for('The game runs')
        return server

    def start_client(self, name, deployment, data, steps):
        return self.start(name, BUILD / 'client', '--deployment', deployment, '--data', self.folder / data, '--log',
                          'on', '--size', '300x534', '--shots', self.folder / name, *steps.split())


class Program:
    def __init__(self, log, command, streams):
        self.log = log
        self.process = subprocess.Popen(command, cwd=ROOT, stderr=subprocess.STDOUT,
                                        **{'stdout': log.open('w'), **streams})

    def has_said(self, words):
        return words in self.log.read_text(errors='replace')

    def wait_for(self, words):
        self.wait_until(lambda: self.has_said(words), f'no "{words}" in {self.log}')

    def wait_until(self, is_so, complaint):
        end = time.monotonic() + PATIENCE
        while not is_so():
            assert self.process.poll() is None, f'{complaint}: it has ended'
            assert time.monotonic() < end, complaint
            time.sleep(0.1)

    def finish(self, patience=PATIENCE):
        assert self.process.wait(patience) == 0, f'Not all steps were done: {self.log}'

    def end(self):
        """As asked to. A server keeps its world, and a client complains if its steps are not done."""
        self.process.terminate()
        self.finish()
