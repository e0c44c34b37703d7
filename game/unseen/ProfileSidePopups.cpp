// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/ProfileSidePopups.h"

#include "engine/data/Culture.h"
#include "framework/http/util/ServerTime.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/relation_ship/RelationShipTypes.h"
#include "game/util/PlayerText.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::Profile {

using Card::ShowPart;

// Fills the popups around a profile: editing name and comment, the log of name changes, contact,
// battle status, and the choice of cards. Most take their contents in SetData, which first asks
// for its own kind of data and returns false before it touches a widget if it gets another. The
// edit popups tie an input field, a text and a button together, so that the button sends what was
// typed last. The sorting popup has no data here and reacts to taps.
PREFAB("Popup/ProfileTop/ProfileEditPopupView", ProfileEditPopupView);
PREFAB("Popup/ProfileTop/ProfileEditUserNamePopupView", ProfileEditUserNamePopupView);
PREFAB("Popup/ProfileTop/ProfileEditCommentPopupView", ProfileEditCommentPopupView);
PREFAB("Popup/ProfileTop/ProfileNameChangeLogPopupView", ProfileNameChangeLogPopupView);
PREFAB("Popup/ProfileTop/ProfileContactPopupView", ProfileContactPopupView);
PREFAB("Popup/ProfileTop/ProfileGvgStatusPopupView", ProfileGvgStatusPopupView);
PREFAB("Popup/ProfileTop/ProfileAppealCardConfirmPopup", ProfileAppealCardConfirmPopup);
PREFAB("Popup/ProfileTop/ProfileAppealSortingPopupParts", ProfileAppealSortingPopupParts);

static std::string Words(const char* text) { return LocalizationManager::LocalizeScript(text); }

// The text, what stands in the empty field, and what is sent.
static void Fill(InputField& field, Text& text, const std::string& words) {
  // The current words serve as placeholder too, so they still show as a hint once the player has
  // emptied the field.
  field.Placeholder()->SetText(words);
  field.SetText(words);
  text.SetText(words);
  // Carries every later change into the text, which is what the edit buttons read. The first words
  // do not depend on this listener, as they are set directly above.
  field.onValueChanged.Add([shown = Ref(&text)](const std::string& written) { shown->SetText(written); });
}

bool ProfileEditUserNamePopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<ProfileEditUserNamePopupViewData>();
  if (!initial) return false;
  // The limit is in place before the field is filled.
  profileNameChangeInputField->SetCharacterLimit(USER_NAME_LENGTH);
  Fill(*profileNameChangeInputField, *profileNameChangeText, initial->UserDataModel->name);
  // The button shares the text that Fill keeps up to date. Without this line it would have nothing
  // to read when touched.
  profileEditUserNameButton->text = profileNameChangeText;
  return true;
}

bool ProfileEditCommentPopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<ProfileCommentPopupViewData>();
  if (!initial) return false;
  Fill(*profileCommentInputField, *profileCommentText, initial->userDataModel->comment);
  // The same link as for the name: the button reads the text, not the input field.
  profileEditCommentButton->text = profileCommentText;
  return true;
}

void NameChangeLogParts::Initialize(const Data::User::UserNameChangeLogRecord& change) {
  ShowPart(nameChangeLogImage, true);
  // The yellow tag opens in the second piece and closes in the last, so a translation of one must
  // keep its half. The names pass through WithoutEffect before they are put between.
  nameChangeLogText->SetText(Words("名前を「") + WithoutEffect(change.fromName) + Words("」から\n「 <color=yellow>") +
                             WithoutEffect(change.toName) + Words("</color>」に変更"));
  // The time is converted from Japanese time first. The culture is fixed, so the date keeps its
  // Japanese form whatever the language of the words is.
  nameChangeLogDateTimeText->SetText(
      Words("変更日時：") +
      ServerTime::GetConvertTimeFromJst(change.createdTime).ToString("f", Culture::Named("ja-JP")));
  ShowPart(nameChangeLogLineImage, true);
}

bool ProfileNameChangeLogPopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<ProfileNameChangeLogPopupViewData>();
  if (!initial) return false;
  const auto& changes = initial->userNameChangeLogModelList;
  // This text is shown just when there are no changes to list.
  ShowPart(profileNameChangeLogPopupText, changes.empty());
  // Stops at the shorter of the two lists: with 12 changes and 10 rows the first 10 changes are
  // shown, and with 3 changes the other 7 rows stay as they were.
  for (size_t i = 0; i < std::min(changes.size(), nameChangeLogPartsList.size()); i++)
    nameChangeLogPartsList[i]->Initialize(changes[i]);
  return true;
}

bool ProfileContactPopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<ProfileContactPopupViewData>();
  if (!initial) return false;
  // Without a relationship the four buttons keep the state that they had.
  if (initial->relationshipDataModel) SetRelationshipButton(initial->relationshipDataModel->relationship);
  const bool hasChanges = !initial->userNameChangeLogModelList.empty();
  // Exactly one of the two buttons is visible, depending on whether there is a log to open.
  ShowPart(nameChangeLogButton, hasChanges);
  ShowPart(nameChangeLogOffButton, !hasChanges);
  return true;
}

void ProfileContactPopupView::SetRelationshipButton(const std::string& relationship) {
  // A player has one relation at a time, so following and blocking exclude each other. Follow
  // shows delete and block, Block shows follow and unblock, and any other relation shows follow
  // and block. Each pair thus has one visible button.
  const auto relation = ParseRelationShip(relationship);
  const bool isFollow = relation == RelationShipStatusEnum::Follow, isBlock = relation == RelationShipStatusEnum::Block;
  ShowPart(followButton, !isFollow);
  ShowPart(deleteButton, isFollow);
  ShowPart(blockButton, !isBlock);
  ShowPart(unblockButton, isBlock);
}

bool ProfileGvgStatusPopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<ProfileGvgStatusPopupViewData>();
  if (!initial) return false;
  const auto& deck = initial->deckDataModel;
  const auto& bonus = initial->jobBonusModel;
  // Puts the bonus in brackets beside the value and does not add it: 12345 with a bonus of 1200
  // reads "12345 ( 1,200 )".
  const auto with = [](const std::string& value, int added) {
    return value + " ( " + ToStringExtand::ToStringWithComma(added) + " )";
  };
  // The total's bonus is the sum of both, so 300 for attack and 200 for defence give 500 here.
  gvgTotalStatusText->SetText(
      with(ToStringExtand::ToStringWithComma(deck.totalPower), bonus.attackBonus + bonus.defenceBonus));
  gvgAttackStatusText->SetText(with(std::to_string(deck.totalAttack), bonus.attackBonus));
  gvgDefenceStatusText->SetText(with(std::to_string(deck.totalDefence), bonus.defenceBonus));
  return true;
}

bool ProfileAppealCardConfirmPopup::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<ProfileAppealCardConfirmPopupData>();
  if (!initial) return false;
  cardMstModel = initial->cardModel->Master();
  // OrBlank supplies an empty record if the card has no master, so the name is then blank.
  cardNameText->SetText(cardMstModel.OrBlank().name);
  return true;
}

void ProfileAppealSortingPopupParts::OnCreate() {
  itemTypes->onTap.Add({this, &ProfileAppealSortingPopupParts::OnSetItemTypeButton});
  orderTypes->onTap.Add({this, &ProfileAppealSortingPopupParts::OnSetOrderTypeButton});
}

void ProfileAppealSortingPopupParts::OnSetAllResetButton() {
  // Calls the handlers that taps reach, with 0 for both groups, so a reset takes the same path as
  // a choice by the player.
  OnSetItemTypeButton(0);
  OnSetOrderTypeButton(0);
}

}  // namespace Varek::View::Profile
