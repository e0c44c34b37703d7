/*
 * Writes a packet as the type's digit, the namespace with a comma unless it is "/", the number and
 * the data, and reads it back in that order without parsing the data.
 */
#include "engine/net/SocketIoPacket.h"

#include <algorithm>
#include <charconv>

namespace Engine {

std::string SocketIoPacket::Write() const {
  std::string text(1, static_cast<char>('0' + static_cast<int>(type)));
  if (space != "/") text += space + ',';
  if (number) text += std::to_string(*number);
  return text + data;
}

std::optional<SocketIoPacket> SocketIoPacket::Read(std::string_view text) {
  if (text.empty() || text[0] < '0' || text[0] > '4') return std::nullopt;
  SocketIoPacket packet{.type = static_cast<Type>(text[0] - '0')};
  text.remove_prefix(1);
  if (text.starts_with('/')) {
    const size_t end = std::min(text.find(','), text.size());
    packet.space = text.substr(0, std::min(end, text.find('?')));  // some clients add a query to the name
    text.remove_prefix(std::min(end + 1, text.size()));
  }
  int number = 0;
  // A number too large for an int is an error and stays at the front of the data. "-0" would parse
  // as 0, hence the look at the sign.
  if (auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
      error == std::errc() && number >= 0 && !text.starts_with('-')) {
    packet.number = number;
    text.remove_prefix(end - text.data());
  }
  packet.data = text;
  return packet;
}

}  // namespace Engine
