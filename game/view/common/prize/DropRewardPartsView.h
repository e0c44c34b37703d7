#pragma once
#include "engine/ui/CanvasGroup.h"
#include "game/view/common/object/ObjectIconView.h"

namespace Varek::View::Common {

// The icon of something that was dropped.
//
//   drop->SetData(type, id, countBeforeBonus, countWithBonus, isBonus);
//   drop->Instantiate(DropRewardPartsView::ObjectImageSize::M);
class DropRewardPartsView : public ObjectIconView {
 public:
  // With a bonus both counts are shown.
  void SetData(int type, int id, int count, int resultCount, bool isBonus);
  void Instantiate(ObjectImageSize imageSize);

 protected:
  void OnCreate() override;
  SceneObject& IconParent() override { return objectParts ? objectParts->GetObject() : GetObject(); }

 private:
  void BuildCard();
  void BuildItem();

  WIRED_OPTIONAL(CanvasGroup, objectParts);
  WIRED_OPTIONAL(Text, objectResultCount);
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::DropRewardPartsView;
}  // namespace Varek
