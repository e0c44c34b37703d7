#pragma once
#include <functional>
#include <optional>
#include <string>

#include "engine/data/Json.h"

namespace Standin {

// A file that only grows. What was added is on the disk when Add comes back. These say in the log why they failed; then
// nothing of the text is in the file, or it is closed.
class GrowingFile {
 public:
  explicit GrowingFile(std::string path) : path(std::move(path)) {}
  ~GrowingFile() { Close(); }
  GrowingFile(const GrowingFile&) = delete;
  GrowingFile& operator=(const GrowingFile&) = delete;

  bool Begin(std::string_view text);  // anew
  bool Add(std::string_view text);
  bool MoveTo(const std::string& place);  // closed
  void Close();
  void Discard();  // and gives its room on the disk back

  bool IsOpen() const { return descriptor >= 0; }
  size_t Size() const { return size; }  // also when it is closed

 protected:
  const std::string path;

 private:
  bool Fail(const std::string& place) const;

  int descriptor = -1;
  size_t size = 0;
};

// A long text that is written in parts, and once more beside it, with a sum at the end: a damaged byte costs nothing.
class CopiedFile {
 public:
  explicit CopiedFile(const std::string& path)
      : path(path), copyPath(path + ".copy"), next(path + ".next"), nextCopy(copyPath + ".next") {}

  // None without the file: whoever moves it away wants to begin anew. The log names what was damaged.
  std::optional<std::string> Read();
  bool NeedsCopy() const { return needsCopy; }  // one of the two was damaged, or missing

  // What was there stays until the new text ends.
  bool Begin(std::string_view text);
  bool Add(std::string_view text);
  bool End();
  void Close();
  void Discard();

  bool IsOpen() const { return next.IsOpen(); }
  size_t Size() const { return next.Size(); }

 private:
  const std::string path, copyPath;
  GrowingFile next, nextCopy;
  unsigned long sum = 0;
  bool needsCopy = false;
};

// One JSON value a line. Each stands there twice, with a sum by which a damaged line is known: a damaged byte costs
// nothing.
class Journal : public GrowingFile {
 public:
  using GrowingFile::GrowingFile;

  // The lines of the last run. One that was cut off by its end was never confirmed, and is left out. The log names all
  // others that can't be read.
  void Read(const std::function<void(const Engine::Json&)>& use);
  // The file that is there will be kept under another name when the journal begins anew.
  void KeepFormer() { keepsFormer = true; }

  bool Begin();
  bool Add(const Engine::Json& line);
  bool Forget(size_t former);  // all up to this size

 private:
  bool keepsFormer = false;
};

}  // namespace Standin
