/*
 * Loads the decoder library when the first movie is read, and turns every failure into a logged
 * last piece, so that a missing or broken file looks to the caller like one that has ended.
 */
#include "engine/movie/MovieFile.h"

#include <dlfcn.h>

#include "engine/core/Log.h"
#include "engine/movie/MovieDecoder.h"

namespace Engine {

static std::unique_ptr<MovieDecoder> MakeDecoder() {
  // Runs once per process, also when it fails: `make` then stays null and no decoder is made later
  // either.
  static const auto make = [] {
    void* library = dlopen("libmovie_decoder.so", RTLD_NOW);
    if (!library) Log::Error("No movie can be played: {}", dlerror());
    return library ? reinterpret_cast<decltype(&NewMovieDecoder)>(dlsym(library, "NewMovieDecoder")) : nullptr;
  }();
  return std::unique_ptr<MovieDecoder>(make ? make() : nullptr);
}

MovieFile::MovieFile(std::string path) : path(std::move(path)) {}
MovieFile::~MovieFile() = default;

MoviePiece MovieFile::Read(double now, double until) {
  MoviePiece piece;
  const bool isOpen = decoder || ((decoder = MakeDecoder()) && decoder->Open(path));
  if (isOpen && decoder->Read(now, until, piece)) return piece;
  Log::Error("The movie {} is missing or broken", path);
  // The piece keeps what was decoded before the failure.
  piece.isLast = true;
  return piece;
}

}  // namespace Engine
