// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/unseen/SkillValuePieces.h"

// A skill's levels before and after a merge or a limit break, as pieces for layouts. They only show a sample.
namespace Varek::View::Card {

// Groups the pieces for skill levels into views, and lets a status part pick a view by number.
// Control runs from the status part's setter to one view, and from there to the piece for the
// level before and the piece for the level after. The limit break views take no level from their
// caller: both sides get this one constant, so they read the same number until their pieces are
// set directly.
inline constexpr int sampleMaxLevel = 66;

// The two sides are pieces of different types, so each can write the level in its own form
// although both get the same number.
class LimitBreakQuestSkillView : public Component {
 public:
  void SetLimitBreakQuestSkillView() {
    // The quest skill goes through the limit break setters of its pieces, whereas the three views
    // below use the plain ones.
    questSkillMaxLevelValue->SetLimitBreakQuestSkillMaxLevelValueView(sampleMaxLevel);
    afterQuestSkillMaxLevelValue->SetLimitBreakAfterQuestSkillMaxLevelValueView(sampleMaxLevel);
  }

 private:
  WIRED(QuestSkillMaxLevelValue, questSkillMaxLevelValue);
  WIRED(AfterQuestSkillMaxLevelValue, afterQuestSkillMaxLevelValue);
};

class LimitBreakQuestSupportSkillView : public Component {
 public:
  void SetLimitBreakQuestSupportSkillView() {
    // These setters hand over the level alone, without the prefix that the pieces' limit break
    // setters add.
    questSupportSkillMaxLevelValue->SetQuestSupportSkillMaxLevelValueView(sampleMaxLevel);
    afterQuestSupportSkillMaxLevelValue->SetAfterQuestSupportSkillMaxLevelValueView(sampleMaxLevel);
  }

 private:
  WIRED(QuestSupportSkillMaxLevelValue, questSupportSkillMaxLevelValue);
  WIRED(AfterQuestSupportSkillMaxLevelValue, afterQuestSupportSkillMaxLevelValue);
};

class LimitBreakGvgSkillView : public Component {
 public:
  void SetLimitBreakGvgSkillView() {
    // Both setters ask for the Plain form, so the numbers before and after are written alike.
    gvgSkillMaxLevelValue->SetGvgSkillMaxLevelValueView(sampleMaxLevel);
    afterGvgSkillMaxLevelValue->SetAfterGvgSkillMaxLevelValueView(sampleMaxLevel);
  }

 private:
  WIRED(GvgSkillMaxLevelValue, gvgSkillMaxLevelValue);
  WIRED(AfterGvgSkillMaxLevelValue, afterGvgSkillMaxLevelValue);
};

class LimitBreakGvgSupportSkillView : public Component {
 public:
  void SetLimitBreakGvgSupportSkillView() {
    // Both setters leave the form to the default of Show, unlike the gvg skill's pieces, which ask
    // for Plain.
    gvgSupportSkillMaxLevelValue->SetGvgSupportSkillMaxLevelValueView(sampleMaxLevel);
    afterGvgSupportSkillMaxLevelValue->SetAfterGvgSupportSkillMaxLevelValueView(sampleMaxLevel);
  }

 private:
  WIRED(GvgSupportSkillMaxLevelValue, gvgSupportSkillMaxLevelValue);
  WIRED(AfterGvgSupportSkillMaxLevelValue, afterGvgSupportSkillMaxLevelValue);
};

class CardMergeGvgSkillView : public Component {
 public:
  void SetCardMergeGvgSkillView() {}

 private:
  WIRED(GvgSkillLevelValue, gvgSkillLevelValue);
  WIRED(GvgSkillMaxLevelValue, gvgSkillMaxLevelValue);
  WIRED(AfterGvgSkillLevelValue, afterGvgSkillLevelValue);
  WIRED(AfterGvgSkillMaxLevelValue, afterGvgSkillMaxLevelValue);
  WIRED(ExpPercentageGauge, questSkillExpGauge);
};

// Holds the level and its maximum for each side of the merge, and one gauge for the experience.
class CardMergeGvgSupportSkillView : public Component {
  WIRED(GvgSupportSkillLevelValue, gvgSupportSkillLevelValue);
  WIRED(GvgSupportSkillMaxLevelValue, gvgSupportSkillMaxLevelValue);
  WIRED(AfterGvgSupportSkillLevelValue, afterGvgSupportSkillLevelValue);
  WIRED(AfterGvgSupportSkillMaxLevelValue, afterGvgSupportSkillMaxLevelValue);
  WIRED(ExpPercentageGauge, gvgSupportSkillExpGauge);
};

// The kinds of view are 0 for a merge and 1 for a limit break.
class CardMergeGvgSkillStatusParts : public Component {
 public:
  // For 1 it writes the sample into both maximum levels of the limit break view. A number other
  // than 0 or 1 calls nothing. Neither view is shown or hidden here, so which of them is visible
  // has to be settled elsewhere.
  void SetCardMergeGvgSupportSkillStatusView(int viewTypeNum) {
    if (viewTypeNum == 0) cardMergeGvgSkillView->SetCardMergeGvgSkillView();
    if (viewTypeNum == 1) limitBreakGvgSkillView->SetLimitBreakGvgSkillView();
  }

 private:
  WIRED(CardMergeGvgSkillView, cardMergeGvgSkillView);
  WIRED(LimitBreakGvgSkillView, limitBreakGvgSkillView);
};

// Only holds the two views together and runs no code of its own.
class CardMergeGvgSupportSkillStatusParts : public Component {
  WIRED(CardMergeGvgSupportSkillView, cardMergeGvgSupportSkillView);
  WIRED(LimitBreakGvgSupportSkillView, limitBreakGvgSupportSkillView);
};

class CardMergeQuestSupportSkillStatusParts : public Component {
 public:
  // There is no merge view in this part, so 0 changes nothing, like each number but 1.
  void SetCardMergeGvgSupportSkillStatusView(int viewTypeNum) {
    if (viewTypeNum == 1) limitBreakQuestSupportSkillView->SetLimitBreakQuestSupportSkillView();
  }

 private:
  WIRED(LimitBreakQuestSupportSkillView, limitBreakQuestSupportSkillView);
};

}  // namespace Varek::View::Card
