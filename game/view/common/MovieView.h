#pragma once
#include "engine/movie/MoviePlayer.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/Button.h"
#include "game/Varek.h"

namespace Varek::View::Common {

// A movie over the screen that plays it, with its subtitles and, after a second, a button that ends it. All other
// sounds are for the screen to stop.
//
//   WIRED(MovieView, movieView);  // there is nothing to be seen before it plays
//   movieView->PlayMovie("vuz/BeltConveyor1.zid");
//   co_await Until([this] { return movieView->HasMovieEnded(); });
//   movieView->StopMovie();
//
// One whose file is missing ends at once. Movies with a screen of their own go through MovieResourceManager.
class MovieView : public Component {
 public:
  static constexpr float TimeToShowSkipButton = 1;

  void PlayMovie(const std::string& filePath);  // a downloaded resource file
  void SkipMovie() { movieImage->Stop(); }      // it has ended then, and still covers the screen
  void StopMovie();                             // takes it away
  void PauseMovie() { movieImage->SetPaused(true); }
  void ResumeMovie() { movieImage->SetPaused(false); }

  bool IsMovieEndStatus() const { return !movieImage->IsBusy(); }
  bool HasMovieEnded() const { return hasMovieStarted && IsMovieEndStatus(); }
  bool IsMoviePlaying() const { return hasMovieStarted && !IsMovieEndStatus(); }

  // Shows the backdrop alone, as long as nothing plays.
  void SetMovie(bool enable);

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  Routine ShowSkipButton();

  WIRED(Image, movieBackground);
  WIRED(MoviePlayer, movieImage);
  WIRED(Text, subtitleText);
  WIRED(Button, movieSkipButton);
  TaskHandle skipButtonTask;
  bool hasMovieStarted = false;
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::MovieView;
}  // namespace Varek
