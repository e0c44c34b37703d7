#pragma once
#include "engine/motion/Particles.h"
#include "game/data/card_merge/CardMergeLogDataRecord.h"
#include "game/model/card/CardLimitBreakLogDataModel.h"
#include "game/view/card_merge/CardMergeMaterial.h"

namespace Varek::View::CardMerge {

// What a growth has made of a card, over the whole screen, in light. Filled once for each result.
template <class Rows>
class GrowthResult : public Component {
 protected:
  WIRED(SceneObject, rays);
  WIRED(Particles, sparks);
  WIRED(Text, headline);
  WIRED(Rows, rows);
};

// The levels and medals of a merge or a limit break.
class CardMergeResultRows : public Component {
 public:
  class Row : public Component {
   public:
    void Show(const std::string& name, const std::string& before, const std::string& after, bool isChanged);
    void ShowLevels(const std::string& name, int before, int after);
    void ShowName(const std::string& name);

   private:
    WIRED(Text, nameText);
    WIRED(Text, beforeText);
    WIRED(Text, afterText);
  };

  WIRED(Text, exp150Text);
  WIRED(Row, levelRow);
  WIRED(Text, skillHeadline);  // between the level and the skills
  WIRED_LIST(Row, skillRows, 3);
  WIRED(Text, limitBreakHeadline);
  WIRED(Row, limitBreakRow);
  WIRED(GetMedalParts, getMedalParts);
};

class CardMergeEffectView : public GrowthResult<CardMergeResultRows> {
 public:
  using CardMergeLogDataModel = Data::CardMerge::CardMergeLogDataRecord;

  void Initialize(const CardModel& baseCardModel, const CardMergeLogDataModel& cardMergeLogDataModel, bool isLevelUp,
                  bool isSkillLevelUp, bool isGreatSuccess);
  void InitializeLimitBreak(const CardModel& baseCardModel,
                            const CardLimitBreakLogDataModel& cardLimitBreakLogDataModel);

 private:
  void ShowHeadline(const std::string& words);
  CardMergeResultRows::Row& NextSkill() { return *rows->skillRows[shownSkills++]; }

  size_t shownSkills = 0;
};

// Comes before the result when luck has helped.
class CardMergeGreatSuccess : public Component {
 private:
  WIRED(SceneObject, rays);
  WIRED(Particles, fountain);
  WIRED(Image, flash);
  WIRED(Text, titleText);
  WIRED(Text, bonusText);
};

}  // namespace Varek::View::CardMerge

namespace Varek {
using View::CardMerge::CardMergeEffectView;
using View::CardMerge::CardMergeGreatSuccess;
}  // namespace Varek
