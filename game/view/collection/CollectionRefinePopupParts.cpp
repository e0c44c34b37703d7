/*
 * Gives a collection filter popup three menus, each with one choice at a time. Initialize puts all
 * three on their first entry.
 */
#include "game/view/collection/CollectionRefinePopupParts.h"

#include "engine/core/Log.h"
#include "engine/core/scene/SceneManager.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::Collection {

PREFAB("Popup/Collection/CollectionRefinePopupParts", CollectionRefinePopupParts);

void CollectionRefinePopupParts::OnCreate() {
  // The pointer is captured by value, so each handler keeps its own menu after the loop has moved
  // on.
  for (ChoiceRow* menu : {attributeTypeMenu.Get(), cardDetailTypeMenu.Get(), rarityTypeMenu.Get()})
    menu->onTap.Add([menu](int value) { menu->ShowOnly(value); });
}

void CollectionRefinePopupParts::Initialize() {
  OnSetAttributeTypeMenuViewType(0);
  OnSetCardDetailTypeMenuViewType(0);
  OnSetRarityTypeMenuViewType(0);
}

void CollectionRefinePopupParts::Choose(ChoiceRow& menu, int index) {
  // Takes a position in the menu, not a value. A negative one is logged and leaves the choice as
  // it was.
  if (index < 0) return Log::Error(Card::noSuchValue);
  menu.ShowOnly(menu.ValueAt(static_cast<size_t>(index)));
}

}  // namespace Varek::View::Collection
