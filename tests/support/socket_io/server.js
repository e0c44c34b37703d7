// Serves the namespace "/march" in version 4 or 2 of socket.io, as the first argument says, and prints its port.
const http = require('http').createServer();
const io = process.argv[2] === '4' ? new (require('socket.io').Server)(http) : require('socket.io2')(http);

io.of('/march').on('connection', (socket) => {
  socket.on('hello', (text, answer) => {
    // Its second frame is binary, and looks like an event.
    if (text === 'you') socket.emit('picture', Buffer.from('42/march,["response:hello","picture"]'));
    socket.emit('response:hello', text + '!');
    if (answer) answer('heard');
    if (text === 'cut') socket.conn.close();
    if (text === 'leave') socket.disconnect();
  });
  socket.on('quit', () => process.exit());
});
http.listen(0, '127.0.0.1', () => console.log(http.address().port));
