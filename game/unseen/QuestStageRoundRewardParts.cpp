// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/QuestStageRoundRewardParts.h"

#include "engine/ui/looks/SpriteSource.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::View::QuestOutBattle {

// Shows a reward in detail as a card or an item, beginning with a sample card. The outer part
// switches between the two inner parts and hands each its values. An inner part checks its values
// before it touches anything, so refused values leave its earlier look whole and not half
// replaced.
void QuestStageRoundRewardCardParts::SetQuestStageRoundRewardCardPartsView(const Values& card) {
  // A defence of 0 is accepted and only negative numbers are refused. The three sprites are not
  // part of the check and go to their images as they are.
  if (card.defence < 0 || card.magicDefence < 0 || card.name.empty() || card.description.empty())
    return Log::Error("値が存在しない");
  rewardCardImage->SetSprite(card.image);
  rewardCardRarityImage->SetSprite(card.rarity);
  rewardCardAttributeImage->SetSprite(card.attribute);
  rewardCardNameValueText->SetText(card.name);
  defenceValueText->SetText(std::to_string(card.defence));
  magicDefenceValueText->SetText(std::to_string(card.magicDefence));
  rewardCardDescriptionValueText->SetText(card.description);
}

void QuestStageRoundRewardItemParts::SetQuestStageRoundRewardItemPartsView(const Values& item) {
  if (item.name.empty() || item.description.empty()) return Log::Error("値が存在しない");
  rewardItemImage->SetSprite(item.image);
  rewardItemNameValueText->SetText(item.name);
  rewardItemDescriptionValueText->SetText(item.description);
}

void QuestStageRoundRewardParts::SetQuestStageRoundRewardPartsView(int rewardType,
                                                                   const QuestStageRoundRewardCardParts::Values& card,
                                                                   const QuestStageRoundRewardItemParts::Values& item) {
  // A type other than 0 or 1 switches both parts off.
  questStageRoundRewardCardParts->GetObject().SetActive(rewardType == 0);
  questStageRoundRewardItemParts->GetObject().SetActive(rewardType == 1);
  // Both parts are filled whatever the type, so the values for the hidden one must be complete
  // too, or it logs an error.
  questStageRoundRewardCardParts->SetQuestStageRoundRewardCardPartsView(card);
  questStageRoundRewardItemParts->SetQuestStageRoundRewardItemPartsView(item);
}

void QuestStageRoundRewardParts::OnStart() {
  // The braces fill each Values by position, so a new order of its members would change what these
  // arguments mean. The item's sample is passed although type 0 hides it. Whatever was set before
  // OnStart is replaced here.
  SetQuestStageRoundRewardPartsView(
      0,
      {SpriteSource::Find("shield"), SpriteSource::Find("rarity-a"), SpriteSource::Find("attribute-none"),
       LocalizationManager::LocalizeScript("防具"), 100, 100, LocalizationManager::LocalizeScript("防具説明")},
      {SpriteSource::Find("chest"), LocalizationManager::LocalizeScript("アイテム名"),
       LocalizationManager::LocalizeScript("アイテム説明")});
}

}  // namespace Varek::View::QuestOutBattle
