/*
 * Makes the icon of an object in steps that build on each other: SetData stores type, id and
 * count, Instantiate picks a builder by type, and SetPosition and SetInteractableView then act on
 * the view that was made. A type outside the table becomes a plain picture. The builders take no
 * arguments, so cardModel and hasSpecialEffect are set before Build runs them.
 */
#include "game/view/common/object/ObjectPartView.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/ui/CanvasGroup.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/common/ObjectModel.h"
#include "game/view/common/button/ButtonAnimationTrigger.h"

namespace Varek::View::Common {

static CardView::CardPtr GetCardModel(int cardMstId, bool onlyMaster, const Model::Card::CardMstContainer* masters) {
  // Checked first, so a container that is passed along with onlyMaster is not used.
  if (onlyMaster) return CardModelRepository::GetCardModelByCardMstId(cardMstId);
  return masters ? CardModelRepository::MakeCardModel(cardMstId, *masters)
                 : CardModelRepository::GetCardModel(cardMstId);
}

void ObjectPartView::SetData(int type, int id, int count) {
  SetObject(type, id, count);
  // Must come before Instantiate, as the builders of items and set frames hide this label again.
  SetCount(*objectCount, count, isObjectCountVisible);
}

void ObjectPartView::Instantiate(ObjectImageSize imageSize, bool onlyGetCardMaster, const SpecialEffects& effects,
                                 const Model::Card::CardMstContainer* cardMstContainer) {
  using Self = ObjectPartView;
  // The first check that fits wins, so a narrow type has to stand above a wider one that would
  // cover it too.
  static constexpr Kind<Self> kinds[] = {{ObjectModel::IsCardObject, &Self::BuildCard},
                                         {ObjectModel::IsBattleCharacterMultiple, &Self::BuildUnit},
                                         {ObjectModel::IsCharacterObject, &Self::BuildJob},
                                         {ObjectModel::IsItemObject, &Self::BuildItem},
                                         {ObjectModel::IsGuildItemObject, &Self::BuildItem},
                                         {ObjectModel::IsGuildShipPt, &Self::BuildItem},
                                         {ObjectModel::IsUserTitleObject, &Self::BuildTitle},
                                         {ObjectModel::IsGuildTitleObject, &Self::BuildGuildTitle},
                                         {ObjectModel::IsEquipmentSetFrameObject, &Self::BuildEquipmentSetFrame},
                                         {ObjectModel::IsChatStamp, &Self::BuildStamp}};
  if (ObjectModel::IsCardObject(objectType)) cardModel = GetCardModel(objectId, onlyGetCardMaster, cardMstContainer);
  // Compares the id with job ids whatever the type is. Only BuildJob reads the result, so an item
  // that happens to have the number of such a job gains nothing.
  hasSpecialEffect = std::ranges::any_of(effects, [&](const auto& row) { return row->characterMstId == objectId; });
  Build(*this, kinds, imageSize);
  // The view has just been added; moved to the end of its siblings, the label is not covered by
  // it.
  objectCount->GetObject().SetAsLastSibling();
  GetObject().SetActive(true);
}

void ObjectPartView::BuildCard() { Make<CardView>(cardView)->InitializeObjectView(cardModel); }

void ObjectPartView::BuildUnit() {
  const auto unit = BattleCharacterMultipleModelRepository::GetByBattleCharacterMultipleMstId(objectId);
  // A unit is drawn through its job. An unknown unit asks for the job with id 0.
  Make<BattleCharacterMultipleView>(battleCharacterMultipleView)
      ->InitializeObjectView(CharacterModelRepository::GetByCharacterMstId(unit ? unit->CharacterMstId() : 0));
}

void ObjectPartView::BuildJob() {
  const auto job = CharacterModelRepository::GetByCharacterMstId(objectId);
  if (!job) Log::Error("CharacterMstに存在しないID？ characterMstId = {}", objectId);
  const auto view = Make<CharacterView>(characterView);
  // Needs both the job and the effect, so a missing job has no effect even if a row names its id.
  view->SetGvgSpecialEffectFlag(job && hasSpecialEffect);
  view->InitializeObjectView(job);
  view->SetObjectBlackImage(objectIsSet);
}

void ObjectPartView::BuildItem() {
  // The item view exists even when the master is missing, which the calls of GetView below rely
  // on.
  if (!MakeItemIcon()) Log::Error("ItemMstに存在しないID？ itemMstId = {}", objectId);
  // The count goes to the item view instead of this label.
  objectCount->GetObject().SetActive(false);
  GetView<ItemView>()->SetData(objectCountNum);
  // Clear has hidden the frame, and only an item that can't be clicked gets it back.
  viewBackgroundImage->GetObject().SetActive(isNonClickItem);
  if (isNonClickItem) GetView<ItemView>()->SetInactiveImage();
}

void ObjectPartView::BuildTitle() {
  Make<Profile::UserTitleView>(userTitleView)
      ->InitializeObjectView(Model::User::UserTitleMstModelRepository::GetByUserTitleMstId(objectId));
}

void ObjectPartView::BuildGuildTitle() {
  Make<GuildTitleView>(guildTitleView)
      ->InitializeObjectView(GuildTitleMstModelRepository::GetByGuildTitleMstId(objectId));
}

void ObjectPartView::BuildEquipmentSetFrame() {
  // Leaves no view behind, so GetView finds none and SetPosition does nothing for a set frame.
  ShowPicture();
  objectCount->GetObject().SetActive(false);
}

void ObjectPartView::BuildStamp() {
  Make<ChatStampPartsView>(stampPartView)
      ->InitializeByChatStampMst(ChatStampMstModelRepository::GetByChatStampMstId(objectId), true);
}

void ObjectPartView::DestroyInstanceView() {
  pictureLoad.Stop();
  // The reference is emptied before the view goes, so GetView gives none from here on and a second
  // call finds nothing to destroy.
  if (const auto view = std::exchange(instantiedObject, {})) view->Destroy();
}

void ObjectPartView::SetPosition(const Transform& place) {
  if (instantiedObject) instantiedObject->GetTransform().SetAnchoredPosition(place.AnchoredPosition());
}

// Has to be called again after a new Instantiate, since the button and animation belong to the
// view that is replaced. The CanvasGroup sits on this object and keeps its setting.
void ObjectPartView::SetInteractableView(bool value) {
  GetObject().NeedComponent<CanvasGroup>()->SetBlocksTouches(value);  // what it stands on is touched in its place
  if (const auto button = GetView<Button>()) {
    button->SetInteractable(value);
    button->SetEnabled(value);
  }
  if (const auto animation = GetView<ButtonAnimationTrigger>()) animation->SetEnabled(value);
}

}  // namespace Varek::View::Common
