/*
 * Connects the views shown before a quest starts with the screen that reacts to them, in three
 * separate interfaces: preparing the unit, the tutorial's start, and choosing friends. The deck
 * buttons pass their deck along, so the receiver need not work out which one was showing.
 */
#pragma once
#include "engine/core/scene/Wired.h"
#include "game/Varek.h"

namespace Varek::Model::Deck {
class DeckModel;
}
namespace Varek::Model::QuestOutBattle {
struct QuestFriendModel;
}
namespace Varek::View::Common {
class PopupView;
}

namespace Varek::EventHandler::QuestOutBattle {

class IQuestUnitStandByEventHandller {
 public:
  virtual void OnClickStartButton() = 0;
  virtual void OnClickRewardDetailButton() = 0;
  virtual void OnClickDeckDetailButton(Ptr<Model::Deck::DeckModel> deckModel) = 0;
  virtual void OnClickDeckEditButton(Ptr<Model::Deck::DeckModel> deckModel) = 0;
  virtual void OnClickWeaponSpecialEffectButton(Ptr<Model::Deck::DeckModel> deckModel) = 0;
  virtual void OnClickAutoLapButton() = 0;
};

class ITutorialQuestUnitStandByEventHandller {
 public:
  virtual void OnClickTutorialStartButton() = 0;
};

// The choice of the friends who may join.
class IQuestFriendSelectEventHandller {
 public:
  virtual void OnClickShowSortSettingPopupButton() = 0;
  // Gets the popup itself, so the receiver can reach it without having stored it.
  virtual void OnClickDecideSortSettingButton(Ref<View::Common::PopupView> popupView) = 0;
  virtual void OnClickSelectJoinFriendButton(Ptr<Model::QuestOutBattle::QuestFriendModel> questFriendModel) = 0;
  // Carries no friend, unlike the selection above, so the implementer has to remember what was
  // selected.
  virtual void OnClickDecideJoinFriendButton() = 0;
  virtual void OnEndEditNameSearchInputField(const std::string& inputFieldText) = 0;
};

}  // namespace Varek::EventHandler::QuestOutBattle

namespace Varek {
using namespace EventHandler::QuestOutBattle;
}  // namespace Varek
