/*
 * Checks that a string of bytes is an Ogg Vorbis file and decodes it piece by piece into stereo
 * floats. OggFile lets vorbisfile read the string through callbacks, so a clip stays packed in
 * memory and each stream over it has its own place. OggFile keeps only a reference, so the string
 * must outlive it; a SoundStream sees to that by holding the clip. Loading opens the file just to
 * learn its rate and length.
 */
#include "engine/device/sound/SoundStream.h"

#include <vorbis/vorbisfile.h>

#include <algorithm>
#include <cstring>

#include "engine/core/Log.h"
#include "engine/device/Files.h"

namespace Engine {

// Reads from memory.
class OggFile {
 public:
  explicit OggFile(const std::string& bytes) : bytes(bytes) {
    constexpr ov_callbacks calls{Read, Seek, nullptr, Tell};
    isOpen = ov_open_callbacks(this, &file, nullptr, 0, calls) == 0;
  }
  OggFile(const OggFile&) = delete;
  ~OggFile() {
    if (isOpen) ov_clear(&file);
  }
  OggVorbis_File* Get() { return isOpen ? &file : nullptr; }

 private:
  static size_t Read(void* to, size_t size, size_t count, void* source) {
    auto& self = *static_cast<OggFile*>(source);
    // Near the end fewer bytes are copied than asked for, and at the end none, which vorbisfile
    // takes for the end of the file.
    const size_t length = std::min(size * count, self.bytes.size() - self.at);
    std::memcpy(to, self.bytes.data() + self.at, length);
    self.at += length;
    return length / size;
  }
  static int Seek(void* source, ogg_int64_t offset, int from) {
    auto& self = *static_cast<OggFile*>(source);
    const auto size = static_cast<ogg_int64_t>(self.bytes.size());
    if (from == SEEK_CUR) offset += static_cast<ogg_int64_t>(self.at);
    if (from == SEEK_END) offset += size;
    if (offset < 0 || offset > size) return -1;
    self.at = offset;
    return 0;
  }
  static long Tell(void* source) { return static_cast<long>(static_cast<OggFile*>(source)->at); }

  const std::string& bytes;
  size_t at = 0;
  OggVorbis_File file{};
  bool isOpen = false;
};

std::shared_ptr<const SoundClip> SoundClip::Load(const std::string& path) {
  auto bytes = ReadFile(path);
  if (bytes) return FromBytes(*std::move(bytes), path);
  Log::Error("There is no sound {}", path);
  return {};
}

std::shared_ptr<const SoundClip> SoundClip::FromBytes(std::string bytes, const std::string& name) {
  auto clip = std::make_shared<SoundClip>();
  clip->bytes = std::move(bytes);
  clip->name = name;
  // The bytes have to be in the clip by now, as OggFile reads them where they lie.
  OggFile file(clip->bytes);
  if (file.Get()) {
    clip->rate = static_cast<int>(ov_info(file.Get(), -1)->rate);
    clip->frames = ov_pcm_total(file.Get(), -1);
  }
  if (clip->rate > 0 && clip->frames > 0) return clip;
  Log::Error("The sound {} is broken or not an Ogg Vorbis file", name);
  return {};
}

SoundStream::SoundStream(std::shared_ptr<const SoundClip> sound, int64_t start, bool loops, int64_t loopStart,
                         int64_t loopEnd)
    : clip(std::move(sound)),
      file(std::make_unique<OggFile>(clip->bytes)),
      loops(loops),
      loopStart(loopStart),
      end(loops ? loopEnd : clip->frames),
      at(start) {
  if (at > 0) ov_pcm_seek(file->Get(), at);
}

SoundStream::~SoundStream() = default;

int SoundStream::Read(float* out, int frames) {
  int done = 0;
  bool hasTurned = false;
  while (done < frames) {
    // A piece stops at the loop's end. With a loop from 100 to 150, a place of 140 and 30 frames
    // wanted, 10 are read, the next piece is empty, the place turns to 100 and 20 more follow.
    const int read = ReadPiece(out + 2 * done, std::min<int64_t>(frames - done, end - at));
    done += read;
    at += read;
    if (read > 0) {
      hasTurned = false;
      continue;
    }
    // Nothing between the loop's ends either: the file is shorter than it said.
    if (!loops || hasTurned || ov_pcm_seek(file->Get(), loopStart) != 0) break;
    hasTurned = true;
    at = loopStart;
  }
  return done;
}

int SoundStream::ReadPiece(float* out, int64_t frames) {
  if (frames <= 0) return 0;
  float** channels = nullptr;
  // A hole is a gap in the data. The next call goes on behind it, so only the end or another error
  // leaves the piece empty.
  long read = OV_HOLE;
  while (read == OV_HOLE) read = ov_read_float(file->Get(), &channels, static_cast<int>(frames), nullptr);
  if (read < 0) Log::Error("The sound {} is broken after {} s", clip->name, at / clip->rate);
  if (read <= 0) return 0;
  const float* left = channels[0];
  // A mono file goes to both sides; of more than two channels only the first two are heard.
  const float* right = channels[ov_info(file->Get(), -1)->channels > 1 ? 1 : 0];
  for (long i = 0; i < read; ++i) {
    out[2 * i] = left[i];
    out[2 * i + 1] = right[i];
  }
  return static_cast<int>(read);
}

}  // namespace Engine
