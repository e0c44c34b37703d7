/*
 * Plays the queued files one at a time, each with a Reel of its own. The reel has pieces decoded
 * in the background and posted to the main thread, where pictures, samples and subtitles wait for
 * their time. Each update moves the reel's clock, feeds the sound, shows the newest picture that
 * is due and asks for more. Once all is decoded and no picture waits, the next file begins.
 */
#include "engine/movie/MoviePlayer.h"

#include <algorithm>

#include "engine/core/Background.h"
#include "engine/core/Frame.h"
#include "engine/device/sound/Sound.h"
#include "engine/movie/MovieFile.h"
#include "engine/render/MovingPicture.h"
#include "engine/render/Painter.h"
#include "engine/ui/Input.h"

namespace Engine {

static constexpr double ahead = 0.25;  // seconds that are decoded before their time

// One file being played. Its decoder hands each piece to the main thread, and is asked for the next one only then.
struct MoviePlayer::Reel : std::enable_shared_from_this<Reel> {
  void AskForMore();
  void Take(MoviePiece& piece);
  void Tick(double seconds);

  std::shared_ptr<MovieFile> file;
  std::deque<MoviePicture> pictures;
  std::vector<MovieSubtitle> subtitles;
  std::vector<float> samples;  // that the sound has yet to get
  SoundPlayer sound;
  double time = 0, decodedUntil = 0;
  bool isAsking = false, hasBegun = false, hasSound = false, isDecoded = false;
};

void MoviePlayer::Reel::AskForMore() {
  constexpr size_t mostWaiting = 32;
  // Only one request may be under way, as a MovieFile bears one thread at a time. With the time at
  // 2, nothing is asked for while the pictures reach beyond 2.25. The count bounds the memory when
  // a file's times hardly advance.
  if (isAsking || isDecoded || decodedUntil > time + ahead || pictures.size() > mostWaiting) return;
  isAsking = true;
  // The task owns the file but holds the reel only weakly. If the player stops meanwhile, the read
  // can still finish, and its piece is thrown away.
  Background::Run([file = file, time = time, asker = weak_from_this()] {
    MainThread::Post([asker, piece = std::make_shared<MoviePiece>(file->Read(time, time + ahead))] {
      if (const auto reel = asker.lock()) reel->Take(*piece);
    });
  });
}

void MoviePlayer::Reel::Take(MoviePiece& piece) {
  std::ranges::move(piece.pictures, std::back_inserter(pictures));
  std::ranges::move(piece.subtitles, std::back_inserter(subtitles));
  hasSound = piece.hasSound && Sound::IsHeard();
  if (hasSound) samples.insert(samples.end(), piece.samples.begin(), piece.samples.end());
  // A piece can come with -1 or 0 when it brought no picture, and must not turn this back.
  decodedUntil = std::max(decodedUntil, piece.decodedUntil);
  isDecoded = piece.isLast;
  isAsking = false;
  hasBegun = true;
}

// A sound card's clock moves in steps, so the frames count the time and the sound only corrects them. A sound that
// stands still for good, as one that is shorter than its picture does, must not hold the movie.
void MoviePlayer::Reel::Tick(double seconds) {
  constexpr double tolerance = 0.05, slowest = 0.5;
  // An example with the time at 1.00 and a frame of 0.02: when the sound is at 0.90, 1.02 is
  // clamped to 0.95, but half speed is the least, so the time becomes 1.01. When the sound is at
  // 1.20, the time jumps to 1.15.
  double next = time + seconds;
  if (sound.IsPlaying()) next = std::clamp(next, sound.Time() - tolerance, sound.Time() + tolerance);
  time = std::max(next, time + seconds * slowest);
  // A slow decoder makes the movie wait instead of skipping pictures.
  if (!isDecoded) time = std::min(time, decodedUntil);
}

MoviePlayer::MoviePlayer() = default;
MoviePlayer::~MoviePlayer() = default;

void MoviePlayer::OnCreate() { Input::OnEvent().Add({this, &MoviePlayer::OnEvent}); }

void MoviePlayer::OnDestroy() { Input::OnEvent().Remove({this, &MoviePlayer::OnEvent}); }
void MoviePlayer::OnDisable() { Stop(); }

void MoviePlayer::OnEvent(const InputEvent& event) {
  if (const auto* pause = std::get_if<PauseEvent>(&event)) isAway = pause->paused;
}

// The file being played has already left the queue, so neither mode disturbs it.
void MoviePlayer::SetFile(std::string path, SetMode mode) {
  if (mode == SetMode::New) files.clear();
  files.push_back(std::move(path));
}

void MoviePlayer::Play() {
  if (IsBusy()) return;
  droppedPictures = 0;
  PlayNext();
}

void MoviePlayer::PlayNext() {
  reel.reset();
  status = files.empty() ? Status::PlayEnd : Status::Preparing;
  if (files.empty()) return;
  reel = std::make_shared<Reel>();
  reel->file = std::make_shared<MovieFile>(std::move(files.front()));
  files.pop_front();
  reel->AskForMore();
}

// The files still waiting stay queued: a later Play begins with the next of them, not with the one
// stopped here.
void MoviePlayer::Stop() {
  reel.reset();
  picture.reset();
  status = Status::Stop;
}

void MoviePlayer::OnUpdate() {
  if (!reel || !reel->hasBegun) return;
  const bool isStill = isPaused || isAway;
  // The first update after the first piece starts the sound and leaves the clock at 0, so that
  // both begin together.
  if (std::exchange(status, Status::Playing) == Status::Preparing) {
    if (reel->hasSound) reel->sound.PlayFed({.category = SoundCategory::Movie});
  } else if (!isStill) {
    reel->Tick(Engine::Time::UnscaledDelta());
  }
  reel->sound.SetVolume(std::clamp(volume, 0.f, 1.f));
  reel->sound.SetPaused(isStill);
  reel->sound.Feed(std::exchange(reel->samples, {}), reel->isDecoded);
  ShowWhatIsDue();
  reel->AskForMore();
  // Tested after ShowWhatIsDue, so the last picture has been shown by then. Sound that goes on
  // longer isn't waited for.
  if (reel->isDecoded && reel->pictures.empty() && !isStill) PlayNext();
}

void MoviePlayer::ShowWhatIsDue() {
  constexpr double rounding = 0.002;  // the file counts in milliseconds
  std::erase_if(reel->subtitles, [this](const MovieSubtitle& line) { return line.end <= reel->time; });
  std::optional<MoviePicture> newest;
  // Times in the file are rounded: a picture due at 0.0667 is stored as 0.067 and would otherwise
  // miss its frame.
  for (auto& waiting = reel->pictures; !waiting.empty() && waiting.front().time <= reel->time + rounding;
       waiting.pop_front()) {
    // Of three due pictures with pixels the second and third each count one, for the picture they
    // replace, and the third is shown. One without pixels counts for itself.
    droppedPictures += newest || waiting.front().rgba.empty();
    if (!waiting.front().rgba.empty()) newest = std::move(waiting.front());
  }
  if (!newest) return;
  if (!picture) picture = std::make_unique<MovingPicture>();
  picture->Set(newest->width, newest->height, std::move(newest->rgba));
}

// Only the start is tested, as ShowWhatIsDue has removed the lines that have ended. Channels count
// from 0, so a negative choice finds none.
std::string MoviePlayer::Subtitle() const {
  if (!reel) return {};
  const auto line = std::ranges::find_if(reel->subtitles, [this](const MovieSubtitle& one) {
    return one.channel == subtitleChannel && one.start <= reel->time;
  });
  return line == reel->subtitles.end() ? "" : line->text;
}

double MoviePlayer::Time() const { return reel ? reel->time : 0; }
Vector2 MoviePlayer::MovieSize() const { return picture ? picture->Size() : Vector2(); }

void MoviePlayer::Draw(Painter& painter, const Paint& paint) const {
  if (!picture) return;
  const Rect area = GetObject().GetTransform().LocalRect();
  const Vector2 size = MovieSize(), middle{area.x + area.width / 2, area.y + area.height / 2};
  // The smaller ratio keeps the whole picture inside: 1920 x 1080 in an area of 800 x 800 gives
  // halves of 400 and 225, with bars above and below.
  const Vector2 half = size * (std::min(area.width / size.x, area.height / size.y) / 2);
  painter.Picture(picture->Current(), Rect::FromCorners(middle - half, middle + half), paint);
}

}  // namespace Engine
