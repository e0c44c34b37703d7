/*
 * Unpacks single files from a ZIP archive in memory by means of libzip. The constructor doesn't
 * throw when the archive can't be opened but keeps the reason, which the next Read reports. Read
 * finds the entry by name and unpacks it in blocks; whatever goes wrong there is thrown and ends
 * in its one catch, as a log line and no value.
 */
#include "engine/data/Zip.h"

#include <fmt/format.h>
#include <zip.h>

#include <algorithm>
#include <memory>
#include <stdexcept>

#include "engine/core/Log.h"

namespace Engine {

namespace {

using Entry = std::unique_ptr<zip_file_t, decltype(&zip_fclose)>;

// A damaged archive may name any size, so it is only a hint.
std::string ReadAll(zip_file_t* entry, size_t expected, size_t limit) {
  std::string content;
  content.reserve(std::min({expected, limit, size_t{64} << 20}));
  char buffer[16384];
  while (const zip_int64_t count = zip_fread(entry, buffer, sizeof buffer)) {
    if (count < 0) throw std::runtime_error(zip_file_strerror(entry));
    // Checked before appending, so content stays within the limit whatever size the archive names.
    // Exactly the limit is allowed.
    if (content.size() + count > limit) throw std::runtime_error(fmt::format("is larger than {} bytes", limit));
    content.append(buffer, count);
  }
  return content;
}

}  // namespace

ZipReader::ZipReader(std::string_view bytes) {
  zip_error_t error{};
  zip_source_t* source = zip_source_buffer_create(bytes.data(), bytes.size(), 0, &error);
  // An opened archive takes over the source; after a failure it is still ours to free.
  if (zip_t* opened = source ? zip_open_from_source(source, ZIP_RDONLY, &error) : nullptr) {
    archive.reset(opened, &zip_discard);
    return;
  }
  // Copied first, because zip_error_fini may release the text.
  damage = zip_error_strerror(&error);
  zip_error_fini(&error);
  if (source) zip_source_free(source);
}

std::optional<std::string> ZipReader::Read(const std::string& name, size_t limit, const std::string& password) const
    try {
  if (!archive) throw std::runtime_error(damage);
  const zip_int64_t index = zip_name_locate(archive.get(), name.c_str(), 0);
  // A missing file is an empty string, not nullopt, and isn't logged.
  if (index < 0) return "";
  const Entry entry(zip_fopen_index_encrypted(archive.get(), index, 0, password.c_str()), &zip_fclose);
  if (!entry) throw std::runtime_error(zip_strerror(archive.get()));
  zip_stat_t about{};
  const bool isSizeKnown = zip_stat_index(archive.get(), index, 0, &about) == 0 && (about.valid & ZIP_STAT_SIZE);
  return ReadAll(entry.get(), isSizeKnown ? about.size : 0, limit);
} catch (const std::exception& error) {
  Log::Error("The archive with \"{}\" can't be read: {}", name, error.what());
  return std::nullopt;
}

std::optional<std::string> ReadZipEntry(std::string_view archive, const std::string& name, const std::string& password,
                                        size_t limit) {
  return ZipReader(archive).Read(name, limit, password);
}

}  // namespace Engine
