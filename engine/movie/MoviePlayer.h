#pragma once
#include <deque>

#include "engine/device/InputEvents.h"
#include "engine/ui/Graphic.h"

namespace Engine {

// Plays movies (WebM) on its object: as large as fits there, with their sound and one channel of subtitles. They are
// decoded beside the main thread. The picture follows the sound, or the frames' clock where nothing is heard.
//
//   movie->SetFile(path);
//   movie->Play();
//   co_await Until([this] { return !movie->IsBusy(); });
//
// A file that is missing or broken ends its play at once. A player that is switched off stops.
class MoviePlayer : public Graphic {
 public:
  enum class Status { Stop, Preparing, Playing, PlayEnd };
  enum class SetMode { New, Append };  // in place of the files that wait for their turn, or behind them

  MoviePlayer();
  ~MoviePlayer() override;

  void SetFile(std::string path, SetMode mode = SetMode::New);
  // Plays the files that have been set, one after the other.
  void Play();
  void Stop();  // the picture goes too, whereas the last one stays at the end
  Status GetStatus() const { return status; }
  bool IsBusy() const { return status == Status::Preparing || status == Status::Playing; }

  void SetPaused(bool value) { isPaused = value; }
  // 0 to 1; the volumes of music, effects and voices don't count here.
  void SetVolume(float value) { volume = value; }
  void SetSubtitleChannel(int value) { subtitleChannel = value; }  // below 0: none
  std::string Subtitle() const;                                    // UTF-8; empty between two

  double Time() const;                                     // seconds of the present file
  Vector2 MovieSize() const;                               // in pixels; (0, 0) before the first picture
  int DroppedPictures() const { return droppedPictures; }  // whose time was over before a frame could show them

  void Draw(Painter& painter, const Paint& paint) const override;

 protected:
  void OnCreate() override;
  void OnUpdate() override;
  void OnDisable() override;
  void OnDestroy() override;

 private:
  struct Reel;

  void PlayNext();
  void ShowWhatIsDue();
  void OnEvent(const InputEvent& event);

  std::deque<std::string> files;
  std::shared_ptr<Reel> reel;
  std::unique_ptr<class MovingPicture> picture;
  Status status = Status::Stop;
  bool isPaused = false;
  bool isAway = false;  // the program is in the background
  float volume = 1;
  int subtitleChannel = -1;
  int droppedPictures = 0;
};

}  // namespace Engine
