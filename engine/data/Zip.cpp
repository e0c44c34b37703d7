#include "engine/data/Zip.h"

#include <fmt/format.h>
#include <zip.h>

#include <memory>
#include <stdexcept>

#include "engine/core/Log.h"

namespace Engine {

namespace {

using Archive = std::unique_ptr<zip_t, decltype(&zip_discard)>;
using Entry = std::unique_ptr<zip_file_t, decltype(&zip_fclose)>;

Archive Open(std::string_view bytes) {
  zip_error_t error{};
  zip_source_t* source = zip_source_buffer_create(bytes.data(), bytes.size(), 0, &error);
  zip_t* archive = source ? zip_open_from_source(source, ZIP_RDONLY, &error) : nullptr;
  if (archive) return {archive, &zip_discard};
  const std::string reason = zip_error_strerror(&error);
  zip_error_fini(&error);
  if (source) zip_source_free(source);
  throw std::runtime_error(reason);
}

std::string Read(zip_file_t* entry, size_t limit) {
  std::string content;
  char buffer[4096];
  while (const zip_int64_t count = zip_fread(entry, buffer, sizeof buffer)) {
    if (count < 0) throw std::runtime_error(zip_file_strerror(entry));
    if (content.size() + count > limit) throw std::runtime_error(fmt::format("is larger than {} bytes", limit));
    content.append(buffer, count);
  }
  return content;
}

}  // namespace

std::optional<std::string> ReadZipEntry(std::string_view bytes, const std::string& name, const std::string& password,
                                        size_t limit) try {
  const Archive archive = Open(bytes);
  const zip_int64_t index = zip_name_locate(archive.get(), name.c_str(), 0);
  if (index < 0) return "";
  const Entry entry(zip_fopen_index_encrypted(archive.get(), index, 0, password.c_str()), &zip_fclose);
  if (!entry) throw std::runtime_error(zip_strerror(archive.get()));
  return Read(entry.get(), limit);
} catch (const std::exception& error) {
  Log::Error("The archive with \"{}\" can't be read: {}", name, error.what());
  return std::nullopt;
}

}  // namespace Engine
