#pragma once
#include "engine/motion/AuthoredValues.h"
#include "game/data/card/CardDataRecord.h"
#include "game/view/card_merge/BaseCardFrame.h"
#include "game/view/card_merge/CardMergeEffectView.h"
#include "game/view/card_merge/GrowthPanels.h"

// What both screens have that customise a weapon.
namespace Varek::View::CardCustomize {

// With the card's stats, with the levels of its skills, or with both: the layout decides.
class CardStatus : public CardMerge::CardStatusPanel {
 public:
  void Initialize(const CardModel& cardModel);
  void PreMerge(const CardPreMergeDataModel& preMergeDataModel, const CardModel& cardModel);

 private:
  AUTHORED(bool, hasStats, true);
  WIRED_OPTIONAL(CardMerge::SkillLevelRow, questSkillParts);
  WIRED_OPTIONAL(CardMerge::SkillLevelRow, gvgSkillParts);
  WIRED_OPTIONAL(CardMerge::SkillLevelRow, gvgSupportSkillParts);
};

enum class EffectType { MergeEffect, GrowWeaponEffect };

class BaseCardFrame : public CardMerge::BaseCardFrame {
 public:
  void SwitchEffectMaterial(EffectType type) {
    baseCardImage->SetDisplayMaterial(effectMaterials->at(static_cast<size_t>(type)));
  }

 private:
  AUTHORED(std::vector<MaterialPtr>, effectMaterials);  // by EffectType
};

class ParameterResultRows : public Component {
 public:
  class Row : public CardMerge::CardMergeResultRows::Row {
   public:
    WIRED(Image, upImage);  // marks a stat that has risen
  };

  WIRED_LIST(Row, statRows, 4);
};

// The stats of a weapon before and after they were customised.
class CardCustomizeEffectView : public CardMerge::GrowthResult<ParameterResultRows> {
 public:
  void InitializeParameterCustomize(const CardModel& model, const Data::Card::CardDataRecord& record);
};

}  // namespace Varek::View::CardCustomize
