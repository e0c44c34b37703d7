/*
 * Reads a WebM file with FFmpeg and turns its packets into RGBA pictures, interleaved stereo
 * floats and subtitle texts, gathered in one MoviePiece per call. Open has to succeed first; it
 * picks the tracks, of which the video must exist while the audio may be absent. Read then takes
 * packets in file order and hands each to the codec of its track. All of them pass through one
 * shared packet and one shared frame, and reading only goes forward.
 */
#include "engine/movie/MovieDecoder.h"

extern "C" {
#include <libavcodec/avcodec.h>
#include <libavformat/avformat.h>
#include <libswresample/swresample.h>
#include <libswscale/swscale.h>
}

#include <algorithm>

#include "engine/device/sound/Sound.h"

namespace Engine {
namespace {

// The codecs get this as their limit (9437184 pixels), so a file that states a huge size can't
// make them allocate for it.
constexpr int64_t mostPixels = 4096 * 2304;
constexpr double longPast = 0.1;    // seconds
constexpr size_t mostPictures = 8;  // with pixels in one piece, whatever times the file gives them

// FFmpeg's free functions want the address of the pointer, so that they can null it. Here they
// null only the parameter, which is enough, as the unique_ptr lets go of its own.
template <auto Free>
struct Freeing {
  template <class T>
  void operator()(T* held) const {
    Free(&held);
  }
};
template <class T, auto Free>
using Owned = std::unique_ptr<T, Freeing<Free>>;

// A default one stands for a missing track: no packet has the stream index -1, and Decode returns
// at once without a codec.
struct Track {
  int index = -1;
  Owned<AVCodecContext, avcodec_free_context> codec;
};

class Decoder : public MovieDecoder {
 public:
  ~Decoder() override { sws_freeContext(scaler); }

  // The file comes from outside: it is read as the one format that we use, and can name no other file.
  bool Open(const std::string& path) override {
    av_log_set_level(AV_LOG_QUIET);
    AVFormatContext* opened = nullptr;
    if (avformat_open_input(&opened, ("file:" + path).c_str(), av_find_input_format("webm"), nullptr) < 0) return false;
    file.reset(opened);
    video = OpenTrack(AVMEDIA_TYPE_VIDEO, {AV_CODEC_ID_VP8, AV_CODEC_ID_VP9});
    audio = OpenTrack(AVMEDIA_TYPE_AUDIO, {AV_CODEC_ID_VORBIS, AV_CODEC_ID_OPUS});
    return video.codec != nullptr;
  }

  // Each round takes one packet. As the time of the last picture must pass `until`, a movie with
  // pictures at 0, 0.1, 0.2 and 0.3 read until 0.25 stops after the one at 0.3. Pictures without
  // pixels don't count towards `mostPictures`, so a late reader can catch up in one call. A failed
  // read of the file counts as its end, while false means that decoding failed.
  bool Read(double now, double until, MoviePiece& piece) override {
    piece.hasSound = audio.codec != nullptr;
    bool isSound = true;
    while (isSound && !piece.isLast && pictureTime <= until && CountShown(piece) < mostPictures) {
      piece.isLast = av_read_frame(file.get(), packet.get()) < 0;
      // Without a packet the codecs give what they have kept back.
      const AVPacket* next = piece.isLast ? nullptr : packet.get();
      if (!next || next->stream_index == video.index)
        isSound &= Decode(video, next, [&] { return AddPicture(now, piece); });
      if (!next || next->stream_index == audio.index) isSound &= Decode(audio, next, [&] { return AddSamples(piece); });
      if (next && TypeOf(next->stream_index) == AVMEDIA_TYPE_SUBTITLE) AddSubtitle(piece);
      av_packet_unref(packet.get());
    }
    // Pictures alone move this time. It is still -1 when none has come yet.
    piece.decodedUntil = pictureTime;
    return isSound;
  }

 private:
  static size_t CountShown(const MoviePiece& piece) {
    return std::ranges::count_if(piece.pictures, [](const MoviePicture& one) { return !one.rgba.empty(); });
  }

  AVMediaType TypeOf(int index) const { return file->streams[index]->codecpar->codec_type; }
  double SecondsOf(int index, int64_t time) const {
    // With a time base of 1/1000 a time of 1500 becomes 1.5 seconds. A missing time counts as 0.
    return time == AV_NOPTS_VALUE ? 0 : static_cast<double>(time) * av_q2d(file->streams[index]->time_base);
  }

  // Takes the first stream of the type that has a known codec and can be opened. One that fails is
  // freed with its Track, and the search goes on.
  Track OpenTrack(AVMediaType type, std::initializer_list<AVCodecID> known) const {
    for (int index = 0; index < static_cast<int>(file->nb_streams); index++) {
      const AVCodecParameters* parameters = file->streams[index]->codecpar;
      if (TypeOf(index) != type || !std::ranges::count(known, parameters->codec_id)) continue;
      Track track{index, {avcodec_alloc_context3(avcodec_find_decoder(parameters->codec_id)), {}}};
      track.codec->max_pixels = mostPixels;
      if (avcodec_parameters_to_context(track.codec.get(), parameters) >= 0 &&
          avcodec_open2(track.codec.get(), nullptr, nullptr) >= 0)
        return track;
    }
    return {};
  }

  // A packet may give no frame, one or several, so the codec is emptied after each; otherwise it
  // could refuse the next packet for being full. The loop ends on any negative result, which is
  // also how a codec says that it needs more input or has nothing left.
  bool Decode(const Track& track, const AVPacket* next, const auto& takeFrame) {
    if (!track.codec) return true;
    if (avcodec_send_packet(track.codec.get(), next) < 0) return false;
    while (avcodec_receive_frame(track.codec.get(), frame.get()) >= 0)
      if (!takeFrame()) return false;
    return true;
  }

  bool AddPicture(double now, MoviePiece& piece) {
    constexpr double longestGap = 10;  // seconds; a longer one is a damaged time, which would be waited for
    const int width = frame->width, height = frame->height;
    const double time = SecondsOf(video.index, frame->best_effort_timestamp);
    // Before the first picture `pictureTime` is -1 and counts as 0, so that one may lie at 10 at
    // most. After a picture at 5 the limit is 15.
    if (time > std::max(pictureTime, 0.) + longestGap) return false;
    pictureTime = time;
    MoviePicture& picture = piece.pictures.emplace_back(MoviePicture{time, width, height});
    // The picture stays in the list without pixels, so that the player can count it as dropped.
    // With `now` at 5, one at 4.85 skips the conversion and one at 4.95 gets it.
    if (time < now - longPast) return true;
    // Gives back the same context while size and format stay the same, and otherwise frees it and
    // makes another. The old pointer must therefore always be replaced by the result.
    scaler = sws_getCachedContext(scaler, width, height, static_cast<AVPixelFormat>(frame->format), width, height,
                                  AV_PIX_FMT_RGBA, SWS_BILINEAR, nullptr, nullptr, nullptr);
    if (!scaler) return false;
    // The scaler writes whole groups of pixels, also at the end of the last row.
    picture.rgba.resize(4 * static_cast<size_t>(width) * height + AV_INPUT_BUFFER_PADDING_SIZE);
    uint8_t* const planes[4] = {picture.rgba.data()};
    const int strides[4] = {4 * width};
    return sws_scale(scaler, frame->data, frame->linesize, 0, height, planes, strides) > 0;
  }

  bool AddSamples(MoviePiece& piece) {
    const Owned<AVFrame, av_frame_free> stereo(av_frame_alloc());
    av_channel_layout_default(&stereo->ch_layout, 2);
    stereo->format = AV_SAMPLE_FMT_FLT;
    stereo->sample_rate = Sound::Rate;
    if (frame->ch_layout.order == AV_CHANNEL_ORDER_UNSPEC)
      av_channel_layout_default(&frame->ch_layout, frame->ch_layout.nb_channels);
    // The first call sets up the resampler from the two frames and each one allocates the output.
    // A later frame in another format makes it fail, which ends the movie.
    if (swr_convert_frame(resampler.get(), stereo.get(), frame.get()) < 0) return false;
    const auto* samples = reinterpret_cast<const float*>(stereo->data[0]);
    // `nb_samples` counts per channel: 1024 of them are 2048 floats.
    piece.samples.insert(piece.samples.end(), samples, samples + 2 * stereo->nb_samples);
    return true;
  }

  // A channel is a track's place among those with subtitles.
  void AddSubtitle(MoviePiece& piece) const {
    const int index = packet->stream_index;
    int channel = 0;
    // With subtitles in streams 1 and 3, a packet of stream 3 finds one earlier and gets channel
    // 1.
    for (int earlier = 0; earlier < index; earlier++) channel += TypeOf(earlier) == AVMEDIA_TYPE_SUBTITLE;
    const double start = SecondsOf(index, packet->pts);
    piece.subtitles.push_back({channel, start, start + SecondsOf(index, packet->duration),
                               std::string(packet->data, packet->data + packet->size)});
  }

  Owned<AVFormatContext, avformat_close_input> file;
  Track video, audio;
  const Owned<AVPacket, av_packet_free> packet{av_packet_alloc()};
  const Owned<AVFrame, av_frame_free> frame{av_frame_alloc()};
  const Owned<SwrContext, swr_free> resampler{swr_alloc()};
  SwsContext* scaler = nullptr;
  // Starts below 0 so that a first read enters its loop even when `until` is 0.
  double pictureTime = -1;  // of the last one
};

}  // namespace

MovieDecoder* NewMovieDecoder() { return new Decoder; }

}  // namespace Engine
