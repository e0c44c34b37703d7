// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/view/quest_result/QuestResultLists.h"

// For whoever works on the result's looks; no screen has these.
namespace Varek::View::QuestResult {

// Each kind of announcement, with made-up words.
class QuestResultRewardEffectParts : public Component {
 public:
  void OnQuestResultRewardEffectView(bool isOpen) { GetObject().SetActive(isOpen); }
  void SetQuestResultRewardEffectView(int viewType);  // 0: a job; 1: an item
  void SetClearBonusRewardCharacterView(const std::string& image, const std::string& name, const std::string& typeName);
  // Type 0 is for a first clear, 1 for all missions.
  void SetClearBonusRewardItemView(int rewardType, const std::string& image, const std::string& name,
                                   bool isPresentBox);
  void DemoQuestResultRewardCharacterEffectView() { Demonstrate(0, 0); }
  void DemoQuestResultRewardItemEffectView() { Demonstrate(1, 0); }
  void DemoQuestResultMissionItemEffectView() { Demonstrate(1, 1); }

 private:
  void OnStart() override { OnQuestResultRewardEffectView(false); }
  void Demonstrate(int viewType, int rewardType);

  WIRED(Text, clearBonusRewardValueText);
  WIRED(Text, clearBonusQuestTextImage);
  WIRED(Text, missionCompleteTextImage);
  WIRED(Text, questResultRewardItemValueText);
};

// Boxes that open without a sound.
class TestQuestResultDropRewardList : public Component {
 public:
  void OnSetOpenDropRewardPartsList();

 private:
  WIRED_LIST(QuestResultDropRewardParts, dropRewardPartsList, 5);
  WIRED_SELF(Timeline, timeline);
  AUTHORED(float, waitTime, 0.1f);
};

}  // namespace Varek::View::QuestResult
