/*
 * Ties the names of the game's music to tracks from ICommonBgmConfig and passes them to
 * SoundManager. A Load function loads the track's cue sheet and a Play function starts the track.
 * PlayCommon does both; the other Play functions leave the loading to their caller.
 */
#include "game/manager/bgm/BgmManager.h"

#include "common/manager/sound/SoundManager.h"
#include "framework/common/DefaultContainer.h"
#include "game/config/common/ICommonBgmConfig.h"
#include "game/data/option_setting/SoundConfigValues.h"

namespace Varek::Manager::Bgm {

// Resolved anew at each call, so no track is remembered here.
static auto Tracks() { return DefaultContainer::Resolve<Config::ICommonBgmConfig>(); }
static void Load(const SoundPlayData& track) { SoundManager::Instance()->LoadCueSheet(track.cueSheetName); }
static void Play(const SoundPlayData& track) { SoundManager::Instance()->Play(track); }

void BgmManager::PlayCommon() {
  // Every screen asks for this, also where it stands alone, without the game around it.
  if (!DefaultContainer::Find<Config::ICommonBgmConfig>()) return;
  // The list is a local copy that must outlive the reference to the chosen track.
  const auto tracks = GetBgmCommonList();
  // A negative index becomes a huge size_t and so falls back to track 0, as does 7 in a list of 5.
  // An empty list makes at(0) throw.
  const auto chosen = static_cast<size_t>(BgmCommonConfigValue::GetBgmCommonConfigValue().bgmCommonIndex);
  const SoundPlayData& track = tracks.at(chosen < tracks.size() ? chosen : 0);
  Load(track);
  Play(track);
}

// Unlike PlayCommon this doesn't check for the config, so it has to be registered first.
std::vector<SoundPlayData> BgmManager::GetBgmCommonList() { return Tracks()->BgmCommon(); }
void BgmManager::StopBgmAll() { SoundManager::Instance()->StopBgmAll(); }

// Both functions of a pair must read the same getter, or the sheet that is loaded isn't the one
// that the track needs.
void BgmManager::LoadLogin() { Load(Tracks()->BgmLogin()); }
void BgmManager::PlayLogin() { Play(Tracks()->BgmLogin()); }
void BgmManager::LoadTutorial() { Load(Tracks()->BgmTutorial()); }
void BgmManager::PlayTutorial() { Play(Tracks()->BgmTutorial()); }
void BgmManager::LoadMyPage() { Load(Tracks()->BgmMyPage()); }
void BgmManager::PlayMyPage() { Play(Tracks()->BgmMyPage()); }
void BgmManager::LoadMuseum() { Load(Tracks()->BgmMuseum()); }
void BgmManager::PlayMuseum() { Play(Tracks()->BgmMuseum()); }

void BgmManager::LoadGacha() { Load(Tracks()->BgmGachaAnimation()); }
void BgmManager::PlayGachaAnimation() { Play(Tracks()->BgmGachaAnimation()); }
void BgmManager::LoadRecycleGacha() { Load(Tracks()->BgmRecycleGachaAnimation()); }
void BgmManager::PlayRecycleGachaAnimation() { Play(Tracks()->BgmRecycleGachaAnimation()); }

// Loads the siege track's sheet, the one for PlayGvgSiege. The two tracks after it have no Load
// here, so find out where their sheets are loaded before changing this.
void BgmManager::LoadGvgTutorial() { Load(Tracks()->BgmGvgSiege()); }
void BgmManager::PlayGvgSiege() { Play(Tracks()->BgmGvgSiege()); }
void BgmManager::PlayGvgFourth() { Play(Tracks()->BgmGvgFourth()); }
void BgmManager::PlayGvgUltimateArt() { Play(Tracks()->BgmGvgUltimateArt()); }

void BgmManager::LoadBgmVozQualifier() { Load(Tracks()->BgmVozQualifier()); }
void BgmManager::PlayBgmVozQualifier() { Play(Tracks()->BgmVozQualifier()); }
void BgmManager::LoadBgmVozTournament() { Load(Tracks()->BgmVozTournament()); }
void BgmManager::PlayBgmVozTournament() { Play(Tracks()->BgmVozTournament()); }
void BgmManager::LoadBgmVozMvpAward() { Load(Tracks()->BgmVozMvpAward()); }
void BgmManager::PlayBgmVozMvpAward() { Play(Tracks()->BgmVozMvpAward()); }

}  // namespace Varek::Manager::Bgm
