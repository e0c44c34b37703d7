/*
 * Gives the common sound interface its sounds for this game. A lookup by CommonSeType reads a
 * table in the source file, while the sounds of single animations and events are fixed pairs
 * written here.
 */
#pragma once
#include "common/config/ICommonSeConfig.h"
#include "game/Varek.h"

namespace Varek::Config {

class CommonSeDefaultConfig : public ICommonSeConfig {
 public:
  // Empty for a type beyond the table, so a caller has to test the result before using it.
  std::optional<SoundPlayData> GetSoundPlayData(CommonSeType type) const override;
  // The pairs from here on don't go through the table: a cue changed there, even for the same
  // sheet, leaves these alone.
  SoundPlayData SeCardMergeAnimation() const override { return {"se_common", "se_common@023"}; }
  SoundPlayData SeMergeGreatSuccessAnimation() const override { return {"se_common", "secommon@031"}; }
  SoundPlayData SeLimitBreakAnimation() const override { return {"se_common", "se_common@024"}; }
  SoundPlayData SeJobMergeAnimation() const override { return {"se_common", "se_common@025"}; }
  SoundPlayData SeJobLimitBreakAnimation() const override { return {"se_common", "se_common@026"}; }
  SoundPlayData SeGuageAnimation() const override { return {"se_common", "se_common@020"}; }
  SoundPlayData SeLoginBonus() const override { return {"se_common", "se_common@038"}; }
  SoundPlayData SeUnlockAnimation() const override { return {"se_common", "se_common@021"}; }
  // Has a sheet of its own, where the other pairs here name se_common.
  SoundPlayData SeExtraMission() const { return {"se_extramission", "se_extramission@001"}; }
  SoundPlayData SeSkillCustomizeAnimation() const override { return {"se_common", "se_common@041"}; }
  SoundPlayData SeParameterCustomizeAnimation() const override { return {"se_common", "se_common@042"}; }
  SoundPlayData SeAttributeEvolutionEffect() const override { return {"se_common", "se_common@044"}; }
};

}  // namespace Varek::Config
