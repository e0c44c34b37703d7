#pragma once
#include "engine/core/Callback.h"
#include "game/Varek.h"

namespace Varek::Model::Card {
class CardModel;
}
namespace Varek::Model::CardMerge {
struct CardPreMergeDataModel;
}

// What the details of a card that one may get are opened with, by any screen or view:
//
//   CurrentScreen::ShowPopup(ScreenNames::cardDetailPopupName, CardDetailPopupData{card, CardDetailPopupType::Gacha});
namespace Varek::EventHandler::Card {

enum class CardDetailPopupType { Undefined = -1, MedalExchange, PresentBox, Mission, CardMerge, Gacha };

struct CardDetailPopupData {
  Ptr<Model::Card::CardModel> cardModel;
  CardDetailPopupType type = CardDetailPopupType::Undefined;
  Ptr<Model::CardMerge::CardPreMergeDataModel> cardPreMergeDataModel;
  Callback<> resumeAnimatorAction;  // each time that a gacha's popup is seen again
  Callback<> okAct;                 // when the player has closed it
};

}  // namespace Varek::EventHandler::Card

namespace Varek {
using EventHandler::Card::CardDetailPopupData;
using EventHandler::Card::CardDetailPopupType;
}  // namespace Varek
