// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/QuestResultSamples.h"

#include "engine/core/Log.h"
#include "game/global/language/TextKey.h"

namespace Varek::View::QuestResult {

using Card::ShowPart;
using Texts = LocalizationManager;

// Fills the reward announcement of a quest result with sample words, and opens a row of reward
// boxes on a timeline. Demonstrate fills both reward texts, while viewType decides which one is
// seen and rewardType which heading goes with it. The box list schedules its steps in advance, so
// its method returns before the first box opens.
void QuestResultRewardEffectParts::SetQuestResultRewardEffectView(int viewType) {
  ShowPart(clearBonusRewardValueText, viewType == 0);
  ShowPart(questResultRewardItemValueText, viewType == 1);
}

void QuestResultRewardEffectParts::SetClearBonusRewardCharacterView(const std::string& image, const std::string& name,
                                                                    const std::string& typeName) {
  // The image name is only checked and not shown, yet an empty one still stops the method before
  // the text changes.
  if (image.empty() || name.empty() || typeName.empty()) return Log::Error(Card::noSuchValue);
  clearBonusRewardValueText->SetText(name + "\n" + typeName + Texts::LocalizeScript("を獲得しました。"));
}

void QuestResultRewardEffectParts::SetClearBonusRewardItemView(int rewardType, const std::string& image,
                                                               const std::string& name, bool isPresentBox) {
  if (image.empty() || name.empty()) return Log::Error(Card::noSuchValue);
  // A type other than 0 or 1 hides both headings.
  ShowPart(clearBonusQuestTextImage, rewardType == 0);
  ShowPart(missionCompleteTextImage, rewardType == 1);
  const std::string text =
      isPresentBox ? Texts::LocalizeScript("{0}を獲得しました。\nアイテムはプレゼントボックスに送られました。")
                   : Texts::LocalizeScript("{0}を獲得しました。");
  // The name replaces {0} instead of being joined on, so a translation can put it anywhere in the
  // sentence.
  questResultRewardItemValueText->SetText(Format(text, name));
}

void QuestResultRewardEffectParts::Demonstrate(int viewType, int rewardType) {
  SetQuestResultRewardEffectView(viewType);
  SetClearBonusRewardCharacterView("キャラクター画像名", "キャラクター名", "キャラクタータイプ");
  SetClearBonusRewardItemView(rewardType, "アイテム画像名", "アイテム名", true);
}

void TestQuestResultDropRewardList::OnSetOpenDropRewardPartsList() {
  constexpr float bonusDelay = 10;
  for (float time = 0; const auto& box : dropRewardPartsList) {
    box->SetQuestResultDropRewardView();
    // The wait is added before it is used, so with the default the boxes open at 0.1, 0.2, 0.3 and
    // so on. The lambda holds its own copy of box, as it runs after the loop has ended.
    timeline->After(time += waitTime, [box] { box->SetQuestResultDropRewardAnimationView(); });
    // The same moment for each box, so the bonuses start together. For them to follow the opening,
    // the number of boxes times waitTime must stay below 10.
    timeline->After(bonusDelay, [box] { box->SetQuestResultTreasureBonusOpenAnimation(); });
  }
}

}  // namespace Varek::View::QuestResult
