// Moves pictures over each other and writes that as a WebM file: camera FILE. tools/movies.py writes what it reads from
// the standard input:
//
//   WIDTH HEIGHT SECONDS
//   sound OGG_FILE
//   layer X Y TO_X TO_Y APPEARS PICTURE_FILE    from the back to the front; places of the upper left corner
//   subtitle CHANNEL START END TEXT             in the order of their starts
#define SDL_MAIN_HANDLED
#include <SDL_image.h>
extern "C" {
#include <libavcodec/avcodec.h>
#include <libavformat/avformat.h>
#include <libavutil/opt.h>
#include <libswscale/swscale.h>
}

#include <algorithm>
#include <cmath>
#include <iostream>
#include <string>
#include <vector>

namespace {

// Also sets the encoder's time base, so a picture's number is its time stamp: number 45 stands for
// 1.5 seconds.
constexpr int picturesPerSecond = 30;
// Used for each layer's appearance and for the light at the start and the end of the film.
constexpr double fadeTime = 0.5;
constexpr AVRational milliseconds{1, 1000};

// Ends the program at the first failure, so callers go on without handling errors. The text
// completes the sentence "The camera can't".
void Check(bool isWell, const std::string& what) {
  if (isWell) return;
  std::cerr << "The camera can't " << what << '\n';
  std::exit(1);
}

struct Layer {
  double x, y, toX, toY, appears;
  SDL_Surface* picture;  // premultiplied r, g, b, a
};

struct Subtitle {
  int channel;
  double start, end;
  std::string text;
};

struct Script {
  int width, height;
  double seconds;
  std::string sound;
  std::vector<Layer> layers;
  std::vector<Subtitle> subtitles;
};

// Reads to the end of the line, so paths and subtitles may contain spaces. The text must not be
// empty: ws skips line ends too, and the next line would be taken instead.
std::string RestOfLine() {
  std::string text;
  std::getline(std::cin >> std::ws, text);
  return text;
}

SDL_Surface* LoadPicture(const std::string& path) {
  SDL_Surface* picture = SDL_ConvertSurfaceFormat(IMG_Load(path.c_str()), SDL_PIXELFORMAT_RGBA32, 0);
  Check(picture, "read " + path);
  auto* bytes = static_cast<uint8_t*>(picture->pixels);
  // i | 3 is the alpha byte of the same pixel, so byte 5 is multiplied by byte 7. A colour of 200
  // with alpha 128 becomes 100. The alpha byte itself is left alone, as Paint needs it.
  for (int i = 0; i < picture->pitch * picture->h; i++)
    if (i % 4 != 3) bytes[i] = static_cast<uint8_t>(bytes[i] * bytes[i | 3] / 255);
  return picture;
}

Script ReadScript() {
  Script script;
  std::cin >> script.width >> script.height >> script.seconds;
  // Any word other than "sound" and "layer" is read as the start of a subtitle.
  for (std::string word; std::cin >> word;) {
    if (word == "sound") {
      script.sound = RestOfLine();
    } else if (word == "layer") {
      Layer& layer = script.layers.emplace_back();
      std::cin >> layer.x >> layer.y >> layer.toX >> layer.toY >> layer.appears;
      layer.picture = LoadPicture(RestOfLine());
    } else {
      Subtitle& subtitle = script.subtitles.emplace_back();
      std::cin >> subtitle.channel >> subtitle.start >> subtitle.end;
      subtitle.text = RestOfLine();
    }
  }
  return script;
}

// Between whole pixels, or slow moves would jerk.
void Paint(const SDL_Surface& picture, double x, double y, double alpha, const Script& script,
           std::vector<uint8_t>& canvas) {
  // The first whole pixel at or after the place, and its distance from it. With x = 10.25, left is
  // 11 and across 0.75, so that pixel takes a quarter of the picture's column 0 and three quarters
  // of column 1.
  const int left = static_cast<int>(std::ceil(x)), top = static_cast<int>(std::ceil(y));
  const double across = left - x, down = top - y;
  // Fixed point with 16 bits for the fraction. The four weights add up to 65536 at most, so a
  // mixed byte can't exceed 255 after the shift.
  const auto weight = [alpha](double part) { return static_cast<int>(part * alpha * 65536); };
  const int weights[] = {weight((1 - across) * (1 - down)), weight(across * (1 - down)), weight((1 - across) * down),
                         weight(across * down)};
  // Stops one row and one column early, because each pixel also reads its right and lower
  // neighbours. The limits cut off what lies outside the canvas.
  for (int row = std::max(top, 0); row < std::min(top + picture.h - 1, script.height); row++) {
    for (int column = std::max(left, 0); column < std::min(left + picture.w - 1, script.width); column++) {
      const uint8_t* upper = static_cast<uint8_t*>(picture.pixels) + (row - top) * picture.pitch + (column - left) * 4;
      const uint8_t* lower = upper + picture.pitch;
      const auto mixed = [&](int part) {
        return (upper[part] * weights[0] + upper[part + 4] * weights[1] + lower[part] * weights[2] +
                lower[part + 4] * weights[3]) >>
               16;
      };
      const int cover = mixed(3);
      uint8_t* pixel = &canvas[(row * script.width + column) * 4];
      // The colours already contain their alpha, so only the canvas is dimmed: a part of 100 with
      // cover 128 over 200 gives 100 + 99 = 199. Where cover is 0 the canvas stays as it is.
      for (int part = 0; cover > 0 && part < 3; part++)
        pixel[part] = static_cast<uint8_t>(mixed(part) + pixel[part] * (255 - cover) / 255);
    }
  }
}

std::vector<uint8_t> PictureAt(double time, const Script& script) {
  const auto fade = [](double seconds) { return std::clamp(seconds / fadeTime, 0., 1.); };
  // Slow at both ends and fastest in the middle: after a quarter of the time a layer has gone
  // about 0.16 of its way, after half the time 0.5.
  const double part = time / script.seconds, way = part * part * (3 - 2 * part);
  std::vector<uint8_t> canvas(static_cast<size_t>(script.width) * script.height * 4);
  for (const Layer& layer : script.layers)
    Paint(*layer.picture, std::lerp(layer.x, layer.toX, way), std::lerp(layer.y, layer.toY, way),
          fade(time - layer.appears), script, canvas);
  // Full light is 256 and not 255, so that the shift by 8 gives a byte back unchanged. At time 0
  // the light is 0 and the picture is black.
  const auto light = static_cast<int>(256 * fade(time) * fade(script.seconds - time));
  for (uint8_t& byte : canvas) byte = static_cast<uint8_t>(byte * light >> 8);
  return canvas;
}

// Its tracks are the pictures, the sound, and the channels of subtitles. It lives as long as the program.
class Film {
 public:
  Film(const Script& script, const char* path) : script(script) {
    Check(avformat_alloc_output_context2(&file, nullptr, "webm", path) >= 0, "write WebM");
    // Keeps library versions and random ids out of the file, so that the same input can give the
    // same bytes.
    file->flags |= AVFMT_FLAG_BITEXACT;
    // Shoot writes the sound first, then the subtitles and the pictures last. Without a limit the
    // muxer holds packets back until it can order them by time, however far apart they arrive.
    file->max_interleave_delta = 0;
    AddPictureTrack();
    Check(avformat_open_input(&sound, script.sound.c_str(), nullptr, nullptr) >= 0 &&
              avformat_find_stream_info(sound, nullptr) >= 0,
          "read " + script.sound);
    // The sound isn't encoded again, so it has to be in a format that WebM accepts. Only the
    // parameters of its first stream are used.
    avcodec_parameters_copy(avformat_new_stream(file, nullptr)->codecpar, sound->streams[0]->codecpar);
    // Adds tracks up to the highest channel, and must do so before the header is written. If the
    // first subtitle is on channel 1, the two existing tracks grow to four, for channels 0 and 1.
    for (const Subtitle& subtitle : script.subtitles)
      while (static_cast<int>(file->nb_streams) <= firstSubtitleTrack + subtitle.channel) AddSubtitleTrack();
    Check(avio_open(&file->pb, path, AVIO_FLAG_WRITE) >= 0 && avformat_write_header(file, nullptr) >= 0,
          "begin the file");
  }

  void Shoot() {
    while (av_read_frame(sound, packet) >= 0) Write(soundTrack, sound->streams[0]->time_base);
    for (const Subtitle& subtitle : script.subtitles) WriteSubtitle(subtitle);
    // A part of a picture's time still gets a picture: 2.01 seconds give 61, numbered 0 to 60.
    for (int number = 0; number < script.seconds * picturesPerSecond; number++) WritePicture(number);
    // A null frame makes the encoder give out the packets it still holds, which have to be written
    // before the trailer.
    Encode(nullptr);
    Check(av_write_trailer(file) >= 0 && avio_closep(&file->pb) >= 0, "end the file");
  }

 private:
  // Streams are numbered as they are created, so the constructor has to add them in this order.
  enum { pictureTrack, soundTrack, firstSubtitleTrack };

  void AddPictureTrack() {
    constexpr int bitsPerPixelAndSecond = 3;
    encoder = avcodec_alloc_context3(avcodec_find_encoder(AV_CODEC_ID_VP8));
    encoder->width = frame->width = script.width;
    encoder->height = frame->height = script.height;
    frame->format = encoder->pix_fmt = AV_PIX_FMT_YUV420P;
    encoder->time_base = {1, picturesPerSecond};
    // For example, 640 by 360 pixels give 691200 bits per second.
    encoder->bit_rate = script.width * script.height * bitsPerPixelAndSecond;
    encoder->qmax = 30;
    encoder->thread_count = 1;
    encoder->flags |= AV_CODEC_FLAG_BITEXACT;
    av_opt_set(encoder->priv_data, "cpu-used", "4", 0);
    Check(avcodec_open2(encoder, nullptr, nullptr) >= 0 && av_frame_get_buffer(frame, 0) >= 0, "encode VP8");
    // Copied after the encoder has been opened, since opening can still fill in parameters.
    avcodec_parameters_from_context(avformat_new_stream(file, nullptr)->codecpar, encoder);
    scaler = sws_getContext(script.width, script.height, AV_PIX_FMT_RGBA, script.width, script.height,
                            AV_PIX_FMT_YUV420P, SWS_BILINEAR, nullptr, nullptr, nullptr);
  }

  void AddSubtitleTrack() {
    AVCodecParameters* parameters = avformat_new_stream(file, nullptr)->codecpar;
    parameters->codec_type = AVMEDIA_TYPE_SUBTITLE;
    parameters->codec_id = AV_CODEC_ID_WEBVTT;
  }

  void WriteSubtitle(const Subtitle& subtitle) {
    av_new_packet(packet, static_cast<int>(subtitle.text.size()));
    std::ranges::copy(subtitle.text, packet->data);
    // Both ends are rounded, rather than the length, so a subtitle that ends where the next one
    // starts leaves no gap. From 1.0004 to 2.0006 the times are 1000 and 2001 and the duration is
    // 1001.
    packet->pts = packet->dts = std::lround(subtitle.start * 1000);
    packet->duration = std::lround(subtitle.end * 1000) - packet->pts;
    Write(firstSubtitleTrack + subtitle.channel, milliseconds);
  }

  void WritePicture(int number) {
    const auto canvas = PictureAt(static_cast<double>(number) / picturesPerSecond, script);
    const uint8_t* const planes[4] = {canvas.data()};
    const int strides[4] = {script.width * 4};
    // The encoder may still hold the buffers of the previous picture; in that case the frame gets
    // new ones before it is written to.
    av_frame_make_writable(frame);
    sws_scale(scaler, planes, strides, 0, script.height, frame->data, frame->linesize);
    frame->pts = number;
    Encode(frame);
  }

  void Encode(const AVFrame* next) {
    // One picture may yield no packet or several, so the loop takes what is there.
    Check(avcodec_send_frame(encoder, next) >= 0, "encode a picture");
    while (avcodec_receive_packet(encoder, packet) >= 0) Write(pictureTrack, encoder->time_base);
  }

  // Writing hands over the packet's data and leaves the packet blank, which lets a single packet
  // serve the sound, subtitles and pictures in turn.
  void Write(int track, AVRational unit) {
    packet->stream_index = track;
    // The muxer chooses the track's time base when the header is written. In milliseconds, picture
    // 45 with a unit of 1/30 becomes 1500.
    av_packet_rescale_ts(packet, unit, file->streams[track]->time_base);
    Check(av_interleaved_write_frame(file, packet) >= 0, "write to the file");
  }

  // Held by reference, so the script has to outlive the film, as the one in main does.
  const Script& script;
  AVFormatContext *file = nullptr, *sound = nullptr;
  AVCodecContext* encoder = nullptr;
  SwsContext* scaler = nullptr;
  AVFrame* frame = av_frame_alloc();
  AVPacket* packet = av_packet_alloc();
};

}  // namespace

int main(int count, char** arguments) {
  Check(count == 2, "guess the file's name");
  av_log_set_level(AV_LOG_ERROR);
  const Script script = ReadScript();
  Film(script, arguments[1]).Shoot();
}
