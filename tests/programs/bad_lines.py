#!/usr/bin/env python3
"""A new player comes to the result of a quest over a line that takes 300 ms each way, and another one over a line that is
cut every 25 seconds from the battle on.

  bad_lines.py BUILD_FOLDER

Pictures and logs stay in BUILD_FOLDER/bad-lines.
"""
import asyncio, threading

from programs import Programs, free_port

PATIENCE = 1500  # seconds


class Line:
    """Between the clients and the server, with a port of its own."""

    def __init__(self, server, delay=0.0):
        self.server, self.delay, self.port, self.is_cut = server, delay, free_port(), False
        threading.Thread(target=lambda: asyncio.run(self.serve()), daemon=True).start()

    async def serve(self):
        self.open = set()
        async with await asyncio.start_server(self.connect, '127.0.0.1', self.port):
            while True:
                await asyncio.sleep(25)
                for writer in self.open if self.is_cut else ():
                    writer.transport.abort()

    async def connect(self, reader, writer):
        to_server = await asyncio.open_connection('127.0.0.1', self.server)
        both = {writer, to_server[1]}
        self.open |= both
        await asyncio.gather(self.carry(reader, to_server[1]), self.carry(to_server[0], writer))
        self.open -= both

    async def carry(self, reader, writer):
        """Bytes stay in order and don't wait for each other."""
        loop, last = asyncio.get_running_loop(), 0
        try:
            while data := await reader.read(1 << 16):
                last = max(last, loop.time() + self.delay)
                loop.call_at(last, writer.write, data)
        except ConnectionError:
            pass
        await asyncio.sleep(self.delay)
        writer.close()


with Programs('bad-lines') as programs:
    server = free_port()
    programs.start_server(server)
    lines = Line(server, delay=.3), Line(server)
    clients = [programs.start_client(name, programs.deployment(name, line.port), f'{name}-data', '--play quest')
               for name, line in zip(('slow', 'cut'), lines)]
    clients[1].wait_for('Screen QuestBattleController')
    lines[1].is_cut = True
    for client in clients:
        client.finish(PATIENCE)
        assert client.has_said('Screen QuestResult'), client.log
    assert clients[1].has_said('connection lost'), 'the line was never cut'
