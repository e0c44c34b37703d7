#pragma once
#include "game/view/gacha/GachaBannerView.h"
#include "game/view/gacha/pickup/GachaPickupPages.h"
#include "game/view/gacha/step_up/GachaStepupPickupView.h"

namespace Varek::View::Gacha {

// The bar over the gacha's pages: their title, and the two ways back. It knows what kind of page is open.
class GachaPageSubjectView : public Component {
 public:
  using Group = GachaContext::GachaGroup;
  using Type = GachaContext::GachaType;

  void Initialize() { GetObject().SetAsLastSibling(); }  // over the pages
  void SetGroupAndType(const Gacha::GachaBannerView& gachaBannerView);
  void SetGroupAndType(Group gachaGroup, const Ptr<GachaSeriesModel>& gachaSeriesModel);  // the series may be none
  void ResetGroupAndType();
  void SetTitleText() { SetTitleTextByGroup(); }
  void SetTitleTextByGroup();
  void SetTitleTextByType();

  void SetReturnButton(bool enable);
  void SetStepupReturnButton(bool enable);
  void SetAllReturnButtons(bool enable);
  void SetOnStepupReturnButton() { SetStepupReturnButton(true); }
  void SetReturnToStepupBanner();
  void TransitionToStepupFinish();

  Group GachaGroup() const { return gachaGroup; }
  // Either may be none, and says by its object whether it can be used now.
  Ref<GachaPickupReturnButton> GachaReturnButton() const { return returnButton; }
  Ref<Gacha::GachaStepupReturnButton> GachaStepupReturnButton() const { return stepupReturnButton; }

 private:
  WIRED(Text, titleText);
  WIRED_OPTIONAL(GachaPickupReturnButton, returnButton);
  WIRED_OPTIONAL(Gacha::GachaStepupReturnButton, stepupReturnButton);

  Group gachaGroup{};
  Type gachaType{};
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaPageSubjectView;
}  // namespace Varek
