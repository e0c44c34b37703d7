/*
 * Names the sound for each moment of the cleaning game as a pair of cue sheet and cue, and plays
 * nothing itself. The sound methods are virtual and have defaults, so an implementation overrides
 * only what it wants to change. In each pair the cue repeats the sheet's name before the @, so a
 * move to another sheet changes both strings.
 */
#pragma once
#include "common/manager/sound/SoundPlayData.h"
#include "game/Varek.h"

namespace Varek::Config::Clean {

// The sounds of the cleaning game; bound in the container.
class ICleanSoundConfig {
 public:
  // Lets an implementation be deleted through a pointer to this class.
  virtual ~ICleanSoundConfig() = default;

  virtual SoundPlayData SeExpireCombo() const { return {"se_quest", "se_quest@022"}; }
  virtual SoundPlayData SeStartScene() const { return {"se_quest", "se_quest@023"}; }
  virtual SoundPlayData SeCountDown() const { return {"se_quest", "se_quest@024"}; }
  virtual SoundPlayData SeTimeUp() const { return {"se_quest", "se_quest@026"}; }
  virtual SoundPlayData SeGuageMax() const { return {"se_quest", "se_quest@027"}; }
  virtual SoundPlayData SeRareMonster() const { return {"se_quest", "se_quest@028"}; }
  virtual SoundPlayData SeTarget01() const { return {"se_quest", "se_quest@031"}; }
  // This class passes over 032: from here on the cue is the target's number plus 31, up to 039 for
  // SeTarget08.
  virtual SoundPlayData SeTarget02() const { return {"se_quest", "se_quest@033"}; }
  virtual SoundPlayData SeTarget03() const { return {"se_quest", "se_quest@034"}; }
  virtual SoundPlayData SeTarget04() const { return {"se_quest", "se_quest@035"}; }
  virtual SoundPlayData SeTarget05() const { return {"se_quest", "se_quest@036"}; }
  virtual SoundPlayData SeTarget06() const { return {"se_quest", "se_quest@037"}; }
  virtual SoundPlayData SeTarget07() const { return {"se_quest", "se_quest@038"}; }
  virtual SoundPlayData SeTarget08() const { return {"se_quest", "se_quest@039"}; }
  virtual SoundPlayData SeDestroyEnemy() const { return {"se_quest", "se_quest@014"}; }
  // Comes from se_common, while the sound for a rank-up below comes from se_quest, so both sheets
  // are needed for results.
  virtual SoundPlayData SeResult() const { return {"se_common", "se_common@030"}; }
  virtual SoundPlayData SeRankupResult() const { return {"se_quest", "se_quest@008"}; }
  // The specials have a sheet to themselves, and their cue numbers equal those in the method
  // names.
  virtual SoundPlayData SeSpecial01() const { return {"se_special", "se_special@001"}; }
  virtual SoundPlayData SeSpecial02() const { return {"se_special", "se_special@002"}; }
  virtual SoundPlayData SeSpecial03() const { return {"se_special", "se_special@003"}; }
  virtual SoundPlayData SeSpecial04() const { return {"se_special", "se_special@004"}; }
  virtual SoundPlayData SeSpecial05() const { return {"se_special", "se_special@005"}; }
  virtual SoundPlayData SeSpecial06() const { return {"se_special", "se_special@006"}; }
  virtual SoundPlayData SeSpecial07() const { return {"se_special", "se_special@007"}; }
  virtual SoundPlayData SeSpecial08() const { return {"se_special", "se_special@008"}; }
  virtual SoundPlayData SeSpecial09() const { return {"se_special", "se_special@009"}; }
};

}  // namespace Varek::Config::Clean
