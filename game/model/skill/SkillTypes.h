#pragma once

namespace Varek::Model::Skill {

enum class SkillCategory { Front = 1, None, Auto, Quest, LimitBreak };

// On what a front skill grows stronger.
enum class SkillEffectType {
  None,
  LosingMagnificationUp,
  LosingTargetNumberChange,
  ArtUniqueIdMagnificationUp,
  TargetTimeMagnificationUp,
  RemainSpLessThanTargetMagnificationUp,
  ComboChanceAddComboCount,
  TargetTimeRecoverSp
};

}  // namespace Varek::Model::Skill
