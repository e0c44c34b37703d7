/*
 * Names the effects that screens share and declares the interface through which a game supplies
 * the sound behind each. A CommonSeType goes through GetSoundPlayData, which may answer with
 * nothing, while the other effects have a method of their own. SoundEventTrigger::Play finds the
 * config in the container and plays what it returns. Scene data picks a type by the name of its
 * enumerator, so renaming one breaks the scenes that use it.
 */
#pragma once
#include "common/manager/sound/SoundPlayData.h"
#include "engine/data/Record.h"

namespace LuskoCommon {

// The sounds that every screen uses.
ENUM(CommonSeType, SeButtonClick, SeButtonSystemClick, SeButtonPaperClick, SeButtonOpenClick, SeButtonCloseClick,
     SeButtonYesClick, SeGachaLaunch, SeGachaBookOpen, SeGachaOneBookFall, SeGachaAllBooksFall, SeGachaSRarityPopup,
     SeGachaJobReleasePopup, SeGachaEnd, SeGachaScene1, SeGachaScene2, SeGachaScene3, SeGachaScene4,
     SeGachaSSRarityPopup, SeGachaCharacterFall, SeGachaTenBooksFly, SeGachaSceneBookSwap, SeLifeTime, SeMuseumBack,
     SeShootingGacha, SeRecycleGachaOpening, SeRecycleGachaClick, SeRecycleGachaRelease1, SeRecycleGachaRelease2,
     SeRecycleGachaRelease3, SeRecycleGachaRelease4, SeRecycleGachaRelease5, SeRecycleGachaRelease6,
     SeRecycleGachaResultAnimation1, SeRecycleGachaResultAnimation2, SeLimitBreakSkill, SeVozTournamentTop1,
     SeVozTournamentTop2, SeVozTournamentTop3, SeVozTournamentTop4, SeVozTournamentTop5, SeVozTournamentTop6)

// Bound in the container by the game, which knows their names.
class ICommonSeConfig {
 public:
  virtual ~ICommonSeConfig() = default;

  // An empty answer means that the type has no sound: SoundEventTrigger::Play then stays silent
  // and logs nothing.
  virtual std::optional<SoundPlayData> GetSoundPlayData(CommonSeType type) const = 0;
  // From here on the return type has no room for "no sound", so an implementation must return some
  // SoundPlayData.
  virtual SoundPlayData SeCardMergeAnimation() const = 0;
  virtual SoundPlayData SeMergeGreatSuccessAnimation() const = 0;
  virtual SoundPlayData SeLimitBreakAnimation() const = 0;
  virtual SoundPlayData SeJobMergeAnimation() const = 0;
  virtual SoundPlayData SeJobLimitBreakAnimation() const = 0;
  virtual SoundPlayData SeGuageAnimation() const = 0;
  virtual SoundPlayData SeLoginBonus() const = 0;
  virtual SoundPlayData SeUnlockAnimation() const = 0;
  virtual SoundPlayData SeSkillCustomizeAnimation() const = 0;
  virtual SoundPlayData SeParameterCustomizeAnimation() const = 0;
  virtual SoundPlayData SeAttributeEvolutionEffect() const = 0;
};

}  // namespace LuskoCommon
