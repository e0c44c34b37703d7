/*
 * Shows a dropped object's icon with its count, and a second count for a bonus. SetData stores the
 * object and writes the counts; Instantiate then picks a builder by the object's type. That order
 * is needed because BuildCard looks up the card by the stored id.
 */
#include "game/view/common/prize/DropRewardPartsView.h"

#include "game/model/card/CardModelRepository.h"
#include "game/model/common/ObjectModel.h"

namespace Varek::View::Common {

// Both counts lie above the icon.
void DropRewardPartsView::OnCreate() {
  if (objectParts) objectParts->GetObject().SetSiblingIndex(objectCount->GetObject().SiblingIndex());
}

void DropRewardPartsView::SetData(int type, int id, int count, int resultCount, bool isBonus) {
  SetObject(type, id, count);
  // With a bonus, 3 and 5 show as 3 here and 5 in the second text; without one, 5 stands here
  // alone.
  SetCount(*objectCount, isBonus ? count : resultCount);
  if (isBonus && objectResultCount) SetCount(*objectResultCount, resultCount);
}

void DropRewardPartsView::Instantiate(ObjectImageSize imageSize) {
  using Self = DropRewardPartsView;
  // Each entry pairs a type test with its builder; guild items share the one for items.
  static constexpr Kind<Self> kinds[] = {{ObjectModel::IsCardObject, &Self::BuildCard},
                                         {ObjectModel::IsItemObject, &Self::BuildItem},
                                         {ObjectModel::IsGuildItemObject, &Self::BuildItem}};
  Build(*this, kinds, imageSize);
}

void DropRewardPartsView::BuildCard() {
  Make<CardView>(cardView)->InitializeObjectView(CardModelRepository::GetCardModel(objectId));
}

void DropRewardPartsView::BuildItem() {
  MakeItemIcon();
  GetView<ItemView>()->SetData(0);
  objectCount->GetObject().SetActive(true);
}

}  // namespace Varek::View::Common
