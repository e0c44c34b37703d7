#pragma once
#include "engine/movie/MovieFile.h"

namespace Engine {

// What FFmpeg does for a MovieFile. It lives in a library of its own, as FFmpeg brings 75 others with it, for which
// each start would have to wait: `NewMovieDecoder` is looked up there, and nothing else of the engine can be called.
class MovieDecoder {
 public:
  virtual ~MovieDecoder() = default;
  virtual bool Open(const std::string& path) = 0;
  // False when the file is broken.
  virtual bool Read(double now, double until, MoviePiece& piece) = 0;
};

extern "C" MovieDecoder* NewMovieDecoder();

}  // namespace Engine
