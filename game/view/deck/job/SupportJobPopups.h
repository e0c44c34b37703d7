#pragma once
#include "game/model/deck/DeckModel.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/deck/status/StatusRows.h"
#include "game/view/job/JobSkillListParts.h"

namespace Varek::View::Deck {

// What both confirmations have: the deck's values after the change, with the change.
class SupportJobConfirmPopup : public PopupView {
 protected:
  void ShowChange(const DeckModel& deckWithDiff, Callback<> okAct);

 private:
  WIRED(Text, titleText);
  WIRED_LIST(StatusRow, statusPartsViews, 5);  // health, attack, defence, and the two of magic
  WIRED(HidePagePopupButton, cancelBtn);
  WIRED(HidePagePopupButton, okBtn);
};

// For one slot: the skills of the job that leaves it, and of the one that comes.
class SupportJobSelectConfirmPopup : public SupportJobConfirmPopup {
 public:
  struct InitData {
    Ptr<DeckModel> beforeDeckModel, afterDeckModel;
    Ptr<CharacterModel> beforeCharacterModel;  // none for an empty slot
    CharacterModel::Abilities beforeCharacterAbilityMstModelList;
    Ptr<CharacterModel> afterCharacterModel;  // the one that was tapped, also when that takes it out
    CharacterModel::Abilities afterCharacterAbilityMstModelList;
    Callback<> okAct;
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Image, jobIconImage);
  WIRED(Text, jobNameText);
  WIRED(Text, beforeText);
  WIRED(JobSkillListParts, beforeJobSkillListParts);
  WIRED(Text, afterText);
  WIRED(JobSkillListParts, afterJobSkillListParts);
  PictureLoad iconLoad;
};

// For all slots at once.
class MultiSupportJobSelectConfirmPopup : public SupportJobConfirmPopup {
 public:
  struct InitData {
    Ptr<DeckModel> deckModelWithDiff;
    std::string deckName;
    int selectedSupportJobCount{}, maxSupportJobCount{};
    Callback<> okAct;
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, deckNameText);
  WIRED(Text, supportJobCountText);
};

// Tells that the player has more places for support jobs than before. Opened as "SupportJobMaxReleasePopup".
class SupportJobMaxReleasePopup : public PopupView {
 public:
  struct InitData {
    Callback<> okAct;
    int oldValue{}, newValue{};
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, titleText);
  WIRED(Text, descriptionText);
  WIRED(Text, valueText);
  WIRED(HidePagePopupButton, okBtn);
};

}  // namespace Varek::View::Deck

namespace Varek {
using View::Deck::MultiSupportJobSelectConfirmPopup;
using View::Deck::SupportJobMaxReleasePopup;
using View::Deck::SupportJobSelectConfirmPopup;
}  // namespace Varek
