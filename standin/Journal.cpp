#include "standin/Journal.h"

#include <fcntl.h>
#include <unistd.h>

#include <cerrno>
#include <cstring>
#include <utility>

#include "engine/core/Log.h"
#include "engine/data/Text.h"
#include "engine/device/Files.h"

namespace Standin {

using Engine::Json;

std::vector<Json> Journal::Read() const {
  std::string text = Engine::ReadFile(path).value_or("");
  text.resize(text.rfind('\n') + 1);  // none is 0
  std::vector<Json> lines;
  for (const std::string& line : Engine::Split(text, "\n", Engine::Pieces::NotEmpty)) {
    auto value = Json::Parse(line);
    if (!value) break;
    lines.push_back(std::move(*value));
  }
  return lines;
}

bool Journal::Begin() {
  Close();
  size = 0;
  descriptor = open(path.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_APPEND | O_CLOEXEC, 0600);
  return IsOpen() || Fail();
}

bool Journal::Add(const Json& value) {
  const std::string line = value.Write() + '\n';
  for (std::string_view rest = line; !rest.empty();) {
    const ssize_t written = write(descriptor, rest.data(), rest.size());
    if (written < 0 && errno != EINTR) return Fail();
    if (written > 0) rest.remove_prefix(written);
  }
  size += line.size();
  return fdatasync(descriptor) == 0 || Fail();
}

bool Journal::Fail() {
  Engine::Log::Error("Could not write {}: {}", path, std::strerror(errno));
  Close();
  return false;
}

void Journal::Close() {
  if (IsOpen()) close(std::exchange(descriptor, -1));
}

}  // namespace Standin
