/*
 * Plays one movie at a time with its backdrop, subtitles and delayed skip button. PlayMovie
 * prepares the view and starts the player, OnUpdate copies the current subtitle, and StopMovie
 * clears it all away. hasMovieStarted tells a movie that has ended from one that never began.
 */
#include "game/view/common/MovieView.h"

#include "common/manager/resource_file/ResourceFileManager.h"
#include "game/data/option_setting/SoundConfigValues.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::View::Common {

void MovieView::OnCreate() {
  movieSkipButton->onClick.Add([this] {
    // SkipMovie leaves hasMovieStarted set, so whoever waits for HasMovieEnded goes on and calls
    // StopMovie.
    movieSkipButton->GetObject().SetActive(false);
    SkipMovie();
  });
}

void MovieView::PlayMovie(const std::string& filePath) {
  SetMovie(true);
  movieImage->SetSubtitleChannel(static_cast<int>(LocalizationManager::Language()) - 1);
  movieImage->SetVolume(VolumeConfigValue::GetHigherVolumeConfigValue());
  // Lifts a pause that may be left from an earlier movie.
  movieImage->SetPaused(false);
  movieImage->SetFile(ResourceFileManager::GetLocalPathBaseWithFilePath(filePath));
  movieImage->Play();
  hasMovieStarted = true;
}

void MovieView::StopMovie() {
  movieImage->Stop();
  hasMovieStarted = false;
  SetMovie(false);
}

void MovieView::SetMovie(bool enable) {
  // Otherwise the delay begun for an earlier movie could bring up the button too soon in this one.
  skipButtonTask.Stop();
  subtitleText->SetText("");
  movieSkipButton->GetObject().SetActive(false);
  GetObject().SetActive(enable);
  if (enable) skipButtonTask = StartTask(ShowSkipButton());
}

Routine MovieView::ShowSkipButton() {
  co_await Seconds(TimeToShowSkipButton);
  movieSkipButton->GetObject().SetActive(true);
}

void MovieView::OnUpdate() {
  const std::string subtitle = movieImage->Subtitle();
  subtitleText->SetText(LocalizationManager::ReplaceLinebreaker(subtitle));
  subtitleText->GetObject().SetActive(!subtitle.empty());
}

}  // namespace Varek::View::Common
