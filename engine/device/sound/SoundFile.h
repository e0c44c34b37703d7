#pragma once
#include <fstream>
#include <string>

namespace Engine {

// Writes what would be heard into a WAV file while it lives, by the frames' clock. It takes the sound card's place.
class SoundFile {
 public:
  explicit SoundFile(const std::string& path);
  ~SoundFile();
  SoundFile(const SoundFile&) = delete;

  // Ends the file. False, with a line in the log, when not all of it could be written.
  bool Finish();

 private:
  void WriteHead();

  std::string path;
  std::ofstream file;
  size_t size = 0;  // of the samples, in bytes
};

}  // namespace Engine
