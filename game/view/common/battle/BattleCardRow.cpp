/*
 * Moves cards to the slots of a hand. Target positions are read from the slot images, so the
 * layout isn't repeated in code. A card either rises into its slot from 50 units below or slides
 * over from where it stands.
 */
#include "game/view/common/battle/BattleCardRow.h"

#include "engine/motion/Tween.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::View::Common::Battle {

namespace {
constexpr float MoveTime = 0.2f;
constexpr Vector2 Below{0, -50};
}  // namespace

Vector2 BattleCardRow::PlaceOf(size_t slot) const {
  return deckCardPosition.at(slot)->GetObject().GetTransform().AnchoredPosition();
}

void BattleCardRow::RaiseInto(size_t slot, const Ref<Component>& card, float delay) const {
  const Vector2 place = PlaceOf(slot);
  // Set at once and not after the delay, so that a card waiting for its turn already stands at its
  // starting point.
  card->GetObject().GetTransform().SetAnchoredPosition(place + Below);
  Tween::Move(card, place, MoveTime).SetDelay(delay);
}

void BattleCardRow::CloseUpTo(size_t slot, const Ref<Component>& card, float seconds) const {
  Tween::Move(card, PlaceOf(slot), seconds).SetEase(Ease::InQuad);
}

void BattleCardRow::TellOfWrongCards() {
  CurrentScreen::ShowPopup(
      ScreenNames::CommonOKPopupName,
      GeneralPopupView::InitData{.description = LocalizationManager::LocalizeScript(
                                     "カード情報が正しくありませんでした。\nリロードいたします。")});
}

}  // namespace Varek::View::Common::Battle
