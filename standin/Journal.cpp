/*
 * Keeps data on disk in such a way that broken writes and later damage are noticed and can often
 * be made good. GrowingFile appends text and waits until it is on disk. CopiedFile writes a file
 * and a copy with a checksum side by side, from Begin through Add to End, which moves both into
 * place; its Read chooses between them. Journal writes each change twice with a sum, and on
 * reading passes on the lines that hold.
 */
#include "standin/Journal.h"

#include <fcntl.h>
#include <fmt/format.h>
#include <unistd.h>
#include <zlib.h>

#include <cerrno>
#include <cstring>
#include <filesystem>
#include <fstream>
#include <utility>

#include "engine/core/Log.h"
#include "engine/data/Bytes.h"
#include "engine/device/Files.h"

namespace Standin {

using Engine::Json;

bool GrowingFile::Begin(std::string_view text) {
  Close();
  // The length up to which the file is good. Add cuts back to it when a write fails.
  size = text.size();
  if (!Engine::WriteFile(path, text)) return false;
  // With O_APPEND each write goes to the present end, so that after a cut the next text follows
  // without a gap.
  descriptor = open(path.c_str(), O_WRONLY | O_APPEND | O_CLOEXEC);
  return IsOpen() || Fail(path);
}

bool GrowingFile::Add(std::string_view text) {
  for (std::string_view rest = text; !rest.empty();) {
    // A write may take just a part, and the loop goes on with the rest. If a file of 100 bytes is
    // to get 30 and the disk is full after 10, it is cut back to 100; if even that fails, it is
    // closed, as its end is no longer known.
    const ssize_t written = write(descriptor, rest.data(), rest.size());
    if (written > 0) rest.remove_prefix(static_cast<size_t>(written));
    if (written >= 0 || errno == EINTR) continue;
    Fail(path);
    if (ftruncate(descriptor, static_cast<off_t>(size)) != 0) Close();
    return false;
  }
  // After a failed sync nobody can tell what has reached the disk, so the file takes no more text
  // until the next Begin.
  if (fdatasync(descriptor) != 0) {
    Fail(path);
    Close();
    return false;
  }
  size += text.size();
  return true;
}

bool GrowingFile::MoveTo(const std::string& place) {
  Close();
  if (rename(path.c_str(), place.c_str()) != 0) return Fail(place);
  // The new name lasts through a power cut once the folder is synced too, not just the file.
  const int folder = open(std::filesystem::path(place).parent_path().c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
  const bool isOnDisk = fsync(folder) == 0 || errno == EINVAL;  // some file systems can't be asked
  close(folder);
  return isOnDisk || Fail(place);
}

bool GrowingFile::Fail(const std::string& place) const {
  Engine::Log::Error("Could not write {}: {}", place, std::strerror(errno));
  return false;
}

void GrowingFile::Close() {
  if (IsOpen()) close(std::exchange(descriptor, -1));
}

void GrowingFile::Discard() {
  Close();
  unlink(path.c_str());
}

// --- A file and its copy

static unsigned long SumWith(unsigned long sum, std::string_view more) {
  return crc32_z(sum, reinterpret_cast<const Bytef*>(more.data()), more.size());
}
// Eight digits and a line break, whatever the sum: 0x1a2b becomes 00001a2b. Read relies on this
// length to cut the end off.
static std::string EndOfCopy(unsigned long sum) { return fmt::format("{:08x}\n", sum); }

// Damage leaves a file as long as it was, or makes nonsense of it. Any other one was written by somebody, and counts.
std::optional<std::string> CopiedFile::Read() {
  if (!std::filesystem::exists(path)) return {};
  std::string text = Engine::ReadFile(path).value_or(""), copy = Engine::ReadFile(copyPath).value_or("");
  // The last nine characters, or fewer of a shorter copy. If there is no copy, this is empty, and
  // no damage is reported.
  const std::string end = copy.substr(copy.size() - std::min(copy.size(), EndOfCopy(0).size()));
  copy.resize(copy.size() - end.size());
  const bool isCopyWhole = end == EndOfCopy(SumWith(0, copy));
  needsCopy = !isCopyWhole || text != copy;
  if (!isCopyWhole && !end.empty()) Engine::Log::Error("{} is damaged, and written anew", copyPath);
  // The copy wins if it is whole and the file differs from it, either at the same length or
  // without being readable as JSON. With a copy of 500 characters, a file of 520 that parses is an
  // edit and counts.
  if (!isCopyWhole || !needsCopy || (text.size() != copy.size() && Json::Parse(text))) return text;
  Engine::WriteFile(path + ".broken", text);
  Engine::Log::Error("{0} is damaged: {1} takes its place, and it is kept as {0}.broken", path, copyPath);
  return copy;
}

bool CopiedFile::Begin(std::string_view text) {
  sum = 0;
  // Both start empty and get the text through Add, so that the sum covers it from the first
  // character.
  const bool hasBegun = next.Begin({}) && nextCopy.Begin({}) && Add(text);
  if (!hasBegun) Discard();
  return hasBegun;
}

bool CopiedFile::Add(std::string_view text) {
  sum = SumWith(sum, text);
  return next.Add(text) && nextCopy.Add(text);
}

// In between either of the two may count: the changes that lead to the new one are still there.
bool CopiedFile::End() {
  // The sum is written last, so a copy that was cut short fails the test in Read.
  const bool isOver = nextCopy.Add(EndOfCopy(sum)) && nextCopy.MoveTo(copyPath) && next.MoveTo(path);
  if (!isOver) Discard();
  return isOver;
}

void CopiedFile::Close() {
  next.Close();
  nextCopy.Close();
}

void CopiedFile::Discard() {
  next.Discard();
  nextCopy.Discard();
}

// --- The changes

static std::string SumOf(std::string_view json) { return Engine::ToHexadecimal(Engine::Sha1(json)); }

// Lines of older journals have no sum.
static std::optional<Json> ReadLine(std::string_view line, std::string& problem) {
  const size_t tab = line.rfind('\t');
  // Without a tab this is the whole line, which is then parsed unchecked.
  const std::string_view json = line.substr(0, tab);
  if (tab == line.npos || line.substr(tab + 1) == SumOf(json)) return Json::Parse(json, &problem);
  problem = "its sum is another one";
  return {};
}

void Journal::Read(const std::function<void(const Json&)>& use) {
  const auto text = Engine::ReadFile(path);
  if (!text && std::filesystem::exists(path)) throw std::runtime_error(path + " can't be read.");
  std::string_view rest = text ? *text : std::string_view(), line, last;
  // A last line without its line break was cut off while being written, and is left out without a
  // report.
  for (int number = 1; rest.find('\n') != rest.npos; number++) {
    line = rest.substr(0, rest.find('\n'));
    rest.remove_prefix(line.size() + 1);
    // Skips the twin of a line that has been used. As last is set for good lines alone, the twin
    // of a damaged one still gets its turn.
    if (line.empty() || line == last) continue;
    std::string problem;
    if (const auto value = ReadLine(line, problem)) {
      last = line;
      use(*value);
    } else {
      Engine::Log::Error("{} is damaged in line {}: {}", path, number, problem);
      KeepFormer();
    }
  }
}

bool Journal::Begin() {
  // Has to come before the file is begun anew, which empties it.
  if (std::exchange(keepsFormer, false)) Engine::Log::Error("{} is kept as {}", path, Engine::KeepAsBroken(path));
  return GrowingFile::Begin({});
}

// The empty line keeps a damaged line break from joining the two.
bool Journal::Add(const Json& line) {
  const std::string json = line.Write(), whole = json + '\t' + SumOf(json) + '\n';
  // Both go in one call, so that a failed write is cut back to before the pair.
  return GrowingFile::Add(whole + '\n' + whole);
}

// Drops the first bytes and keeps what was added since: of 1000 with 700 former ones, the last 300
// remain. They are read before Begin empties the file; if that falls short, the file stays as it
// is, but closed. The number may not exceed Size().
bool Journal::Forget(size_t former) {
  std::string rest(Size() - former, '\0');
  std::ifstream file(path, std::ios::binary);
  file.seekg(static_cast<std::streamoff>(former)).read(rest.data(), std::ssize(rest));
  Close();
  return file && GrowingFile::Begin(rest);
}

}  // namespace Standin
