#pragma once
#include "game/model/card/CardModel.h"
#include "game/model/user/UserModel.h"

namespace Varek::View::Deck {

// What "DeckLimitBreakShortageConfirmPopupParts" is opened with: a weapon whose limit-break skill can't be chosen.
struct DeckLimitBreakShortageInitData {
  Ptr<CardModel> baseCardModel;
  Ptr<UserModel> userModel;
};

}  // namespace Varek::View::Deck

namespace Varek {
using View::Deck::DeckLimitBreakShortageInitData;
}
