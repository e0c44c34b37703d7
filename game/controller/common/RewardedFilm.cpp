/*
 * Shows a video of the network for a reward, or the game's own film when no video is available.
 * The kind of reward travels with the video as ad_type and is compared when the reward comes back.
 * The music is silent from the opening of the video until it closes or fails to show.
 */
#include "game/controller/common/RewardedFilm.h"

#include <algorithm>

#include "common/manager/sound/SoundManager.h"
#include "framework/iron_source/KorvoIronSource.h"
#include "game/controller/common/BaseController.h"
#include "game/data/option_setting/SoundConfigValues.h"
#include "game/global/language/TextKey.h"
#include "game/manager/common/MovieResourceManager.h"
#include "game/model/mst/MovieResourceMstModel.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::Common {

using Korvo::KorvoIronSource;
using Model::Mst::MovieResourceMstModelRepository;

static constexpr int filmMstId = 29;
static constexpr TextKey noFilm{51781};

void RewardedFilm::OnStart() {
  TellServerWhatFor();
  KorvoIronSource::Instance().Register(this);
}
void RewardedFilm::OnDestroy() {
  KorvoIronSource::Instance().ClearServerParameters();
  KorvoIronSource::Instance().UnRegister(this);
}
void RewardedFilm::TellServerWhatFor() {
  KorvoIronSource::Instance().SetServerParameters({{"ad_type", std::to_string(AdType())}});
}

void RewardedFilm::Say(const std::string& text) {
  CurrentScreen::ShowPopup(ScreenNames::CommonOKPopupName, GeneralPopupData{.description = text});
}

void RewardedFilm::OnAdMovieShowClicked() {
  if (KorvoIronSource::Instance().IsRewardedVideoAvailable()) {
    TellServerWhatFor();  // again: a screen that replaced itself cleared this after the new one's start
    return KorvoIronSource::Instance().ShowRewardVideo();
  }
  if (!isPlayingMovie) PlayMovie();
}

void RewardedFilm::PlayMovie() {
  const auto films = MovieResourceMstModelRepository::GetMuseumMovieResourceMstList();
  const auto film = std::ranges::find(films, filmMstId, [](const auto& film) { return film->movieResourceMstId; });
  if (film == films.end()) return Say(noFilm());
  // Set only once a film is found: after the message that there is none, another tap tries again,
  // while a tap during the film does nothing.
  isPlayingMovie = true;
  MovieResourceManager::PlayMuseumMovie(*film, WayBack());
}

void RewardedFilm::OnRewardedVideoAdOpenedEvent() {
  SoundManager::Instance()->SetVolume(SoundType::Bgm, 0);
  const auto screen = BaseController::Instance();
  if (const auto question = screen->GetCurrentPopupView()) screen->OnHidePopup(question);
}
void RewardedFilm::OnRewardedVideoAdRewardedEvent(const Korvo::IronSourcePlacement& placement) {
  // A video begun for type 3 brings back "3"; if this component stands for 5, the reward is passed
  // over here.
  if (placement.serverParameters["ad_type"].Text() == std::to_string(AdType())) OnReward();
}
void RewardedFilm::BringMusicBack() {
  // Takes the volume from the player's settings and not from a remembered value, so it also works
  // when the video failed before the music was silenced.
  SoundManager::Instance()->SetVolume(SoundType::Bgm, VolumeConfigValue::GetVolumeConfigValue().bgmVolume);
}

}  // namespace Varek::Controller::Common
