#pragma once
#include <cstddef>
#include <string>
#include <vector>

#include "engine/data/Json.h"

namespace Standin {

// A file that only grows, one JSON value a line. What was added is on the disk when Add comes back.
class Journal {
 public:
  explicit Journal(std::string path) : path(std::move(path)) {}
  ~Journal() { Close(); }
  Journal(const Journal&) = delete;
  Journal& operator=(const Journal&) = delete;

  // The lines of the last run. One that was cut off by its end was never confirmed, and is left out.
  std::vector<Engine::Json> Read() const;

  // These say in the log why they failed. After a failure the journal is closed, as its last line may be torn.
  bool Begin();  // anew, without a line
  bool Add(const Engine::Json& line);
  void Close();

  bool IsOpen() const { return descriptor >= 0; }
  size_t Size() const { return size; }

 private:
  bool Fail();

  const std::string path;
  int descriptor = -1;
  size_t size = 0;
};

}  // namespace Standin
