#pragma once
#include <memory>
#include <string>
#include <vector>

namespace Engine {

class MovieDecoder;

struct MoviePicture {
  double time{};  // like all times here: seconds from the movie's beginning
  int width{}, height{};
  std::vector<uint8_t> rgba;  // empty when it came too late to be shown
};

struct MovieSubtitle {
  int channel{};
  double start{}, end{};
  std::string text;
};

// What has been decoded of a movie.
struct MoviePiece {
  std::vector<MoviePicture> pictures;
  std::vector<float> samples;  // left and right in turn, at Sound::Rate
  std::vector<MovieSubtitle> subtitles;
  bool hasSound = false;
  double decodedUntil = 0;
  bool isLast = false;
};

// Decodes a WebM file from its beginning to its end, on any one thread at a time. What is missing or broken ends there,
// with a line in the log.
class MovieFile {
 public:
  explicit MovieFile(std::string path);  // opened by the first read
  ~MovieFile();

  // Goes on until it has a picture beyond `until`. Those that are long past by `now` get no pixels.
  MoviePiece Read(double now, double until);

 private:
  const std::string path;
  std::unique_ptr<MovieDecoder> decoder;
};

}  // namespace Engine
