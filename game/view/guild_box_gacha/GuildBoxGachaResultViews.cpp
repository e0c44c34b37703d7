/*
 * Words and shows what a draw from the guild's box brought. GuildBoxGachaItemResultView shows its
 * gain in one step. GuildBoxGachaSSResultView has two: Initialize offers to return or keep the
 * card, then ShowTaken or ShowReturned replaces the offer with the outcome and an OK button.
 * ShowTaken words its text from the gain that Initialize stored, so Initialize must come first.
 * QuestionText and CompleteText supply the sentences before and after such a choice.
 */
#include "game/view/guild_box_gacha/GuildBoxGachaResultViews.h"

#include "engine/core/scene/SceneManager.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizeUtils.h"
#include "game/global/language/TextKey.h"
#include "game/model/common/ObjectModel.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/common/prize/NameWithNumber.h"

namespace Varek::View::GuildBoxGacha {

// Both popups use general classes; only the prefabs are their own.
PREFAB("Popup/GuildBoxGachaTop/GuildBoxGachaSSConfirmPopUp", Common::CommonQuestionPopupView);
PREFAB("Popup/GuildBoxGachaTop/GuildBoxGachaSSCompletePopUp", GeneralPopupView);

namespace {

constexpr const char* gachaRewardColor = "#e34500";

std::string Script(std::string_view text) { return LocalizationManager::LocalizeScript(text); }
// Takes any record with objectType, objectId and num, so it serves gains and draw rewards alike.
std::string RewardName(const auto& gain) {
  return Common::NameWithNumber(ObjectModel::GetObjectName(gain.objectType, gain.objectId), gain.num);
}

// Gold and crystals have sentences of their own that take just the number; for them the given key
// has no effect.
std::string GainText(const GuildBoxGachaGainObjectDataRecord& gain, TextKey got = {20725}) {
  constexpr TextKey gotGold{20726}, gotCrystals{20727};
  if (ObjectModel::IsGold(gain.objectType)) return gotGold(gain.num);
  if (ObjectModel::IsStone(gain.objectType)) return gotCrystals(gain.num);
  // The postfix is replaced in the finished sentence, after the name has been put in.
  return LocalizeUtils::ReplacePostfixString(got(RewardName(gain)));
}

// Null means that no reward was reached and gives an empty text, so callers append the result
// without a check.
std::string RewardText(const RewardDataRecord* reward) {
  constexpr TextKey reached{20808};
  return reward ? reached(gachaRewardColor, reward->drawNum, RewardName(*reward)) : "";
}

// Names the gain without a sentence around it, for QuestionText and CompleteText to build on. The
// number stands before the word for gold but after the one for crystals.
std::string ShortName(const GuildBoxGachaGainObjectDataRecord& gain) {
  if (ObjectModel::IsGold(gain.objectType)) return std::to_string(gain.num) + " " + Script("ゴールド");
  if (ObjectModel::IsStone(gain.objectType)) return Script("魔晶石×") + std::to_string(gain.num);
  return RewardName(gain);
}

}  // namespace

std::string QuestionText(const GuildBoxGachaGainObjectDataRecord& gain, GetCardType type) {
  // Only ReturnCard asks about returning; any other type asks about receiving. The line break at
  // the start puts the name on a line of its own.
  return ShortName(gain) + Script(type == GetCardType::ReturnCard ? "\nを返却します。\nよろしいですか？"
                                                                  : "\nを受け取ります。\nよろしいですか？");
}

std::string CompleteText(const GuildBoxGachaGainObjectDataRecord& gain, GetCardType type) {
  return ShortName(gain) + Script(type == GetCardType::ReturnCard ? "\nを返却しました。" : "\nを受け取りました。");
}

void GuildBoxGachaItemResultView::Initialize(const GuildBoxGachaGainObjectDataRecord& gain,
                                             const RewardDataRecord* reward) {
  itemImage->Show(gain.objectType, gain.objectId);
  questResultRewardItemValueText->SetText(GainText(gain) + RewardText(reward));
}

// --- A rare card

void GuildBoxGachaSSResultView::Initialize(const GuildBoxGachaGainObjectDataRecord& gain) {
  constexpr TextKey returnsLeft{50648};
  shown = gain;
  cardImage->Show(gain.objectType, gain.objectId);
  // Undoes what ShowReturned did, in case the view is used for another card after a returned one.
  cardImage->GetObject().SetActive(true);
  itemClearBouns_move->SetActive(false);
  guildBoxGachaResultText->SetText(GainText(gain));
  guildBoxGachaRemainText->SetText(returnsLeft(ToStringExtand::ToStringWithComma(gain.remainReturnCount)));
  // At 0 the button is still there but can't be pressed, and the text beside it shows that no
  // returns are left.
  returnButton->SetInteractable(gain.remainReturnCount > 0);
  SetAfterChoice(false);
}

// The two states exclude each other: either the remaining returns and both choices are visible, or
// the OK button is.
void GuildBoxGachaSSResultView::SetAfterChoice(bool value) {
  afterChoice = value;
  guildBoxGachaRemainText->GetObject().SetActive(!value);
  returnButton->GetObject().SetActive(!value);
  getButton->GetObject().SetActive(!value);
  oKButton->GetObject().SetActive(value);
}

void GuildBoxGachaSSResultView::ShowTaken(const RewardDataRecord* reward) {
  constexpr TextKey taken{21099};
  // Same wording as at first but with another key, followed by the reward if there is one.
  guildBoxGachaResultText->SetText(GainText(shown, taken) + RewardText(reward));
  SetAfterChoice(true);
}

void GuildBoxGachaSSResultView::ShowReturned(int freeCoinNum, const RewardDataRecord* reward) {
  constexpr TextKey returned{20810};
  // Tells of the coins received instead of the card, so the stored gain isn't used.
  guildBoxGachaResultText->SetText(returned(freeCoinNum) + RewardText(reward));
  // The card's image gives way to the other object; Initialize swaps them back.
  cardImage->GetObject().SetActive(false);
  itemClearBouns_move->SetActive(true);
  SetAfterChoice(true);
}

}  // namespace Varek::View::GuildBoxGacha
