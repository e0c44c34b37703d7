/*
 * Builds small templates of its own to test parts that do their work once attached to an object.
 * Fixers have to set font, material and layer, and two close buttons have to raise their own
 * events. For the buttons, Doorkeeper sits on the screen's object, takes the event, notes its
 * origin and passes popup and action on to the screen.
 */
#include "engine/stage/Sorting.h"
#include "engine/ui/Image.h"
#include "engine/ui/looks/Looks.h"
#include "game/controller/common/BaseController.h"
#include "game/data_asset/BuiltInAssetCatalog.h"
#include "game/view/common/AssetBundleFixers.h"
#include "game/view/common/popup/HidePopupButtons.h"
#include "game/view/common/popup/PopupView.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

using namespace Varek::View::Common;

struct FixedTemplate : Component {
  struct Caption : Text {
    WIRED_SELF(BuiltInFontAttacher, attacher);
  };
  struct Glow : Image {
    WIRED_SELF(BuiltInMaterialAttacher, attacher);
  };
  WIRED(Caption, caption);
  WIRED(Glow, glow);
  WIRED_SELF(AssetBundlePrefabLayerCommon, layers);
};

struct TwoWaysOut : PopupView {
  WIRED(HideLoginBonusPopupButton, bonusButton);
  WIRED(HideDeckLimitBreakShortageConfirmPopupButton, deckButton);
};
// Registers the popup as a prefab, so that the screen can open it by the name TwoWaysOut.
PREFAB("Prefab/Varek/CommonPopup/TwoWaysOut", TwoWaysOut);

// Notes by which event it was asked, and closes the popup.
struct Doorkeeper : Component, ILoginBonusEventHandler, IDeckLimitBreakShortageConfirmPopupHideEventHandler {
  void OnChangeAnimation(Ref<Animator>, const std::vector<Ref<Animator>>&) override {}
  void OnHideLoginBonusPopup(Ref<PopupView> popup, Callback<> action) override { Close("bonusButton", popup, action); }
  void OnHideLimitBreakShortageConfirmPopup(Ref<PopupView> popup, Callback<> action, Routine) override {
    Close("deckButton", popup, action);
  }
  // Both events end here. The action must be handed on with the popup, or the test's `objectId`
  // would stay 0.
  void Close(const char* by, Ref<PopupView> popup, Callback<> action) {
    askedBy = by;
    BaseController::Instance()->OnHidePopup(popup, action);
  }
  std::string askedBy;
};

struct TemplateParts : PlayFixture {};

TEST_F(TemplateParts, FixersBindFontMaterialAndLayerAndLeaveTheirObjects) {
  Start("QuestMenu");
  const auto made = SceneObject::Create("template")->AddComponent<FixedTemplate>();
  // The fixers need a moment to run before their results can be read.
  Pass(0.1);
  const auto& catalog = Varek::DataAsset::BuiltInAssetCatalog::Get();
  EXPECT_EQ(made->caption->Style().font, catalog.GetFont(0));
  EXPECT_EQ(made->glow->Material(), catalog.GetMaterial(0));
  // The attacher removes itself once the font is set, and the caption must stay without it.
  EXPECT_FALSE(made->caption->GetComponent<BuiltInFontAttacher>());
  EXPECT_EQ(made->GetComponent<Sorting>()->GetLayer(), Layer::MainUI);
}

TEST_F(TemplateParts, EachCloseButtonRaisesItsOwnEventWithItsAction) {
  Start("QuestMenu");
  const auto screen = BaseController::Instance();
  const auto keeper = screen->GetObject().AddComponent<Doorkeeper>();
  // In the second round `askedBy` still holds "bonusButton", so the deck button has to overwrite
  // it.
  for (const std::string button : {"bonusButton", "deckButton"}) {
    int objectId = 0;
    screen->OnShowPopup("TwoWaysOut");
    See(button);
    // `objectId` starts at 0 each round and becomes 7 just when the action really runs with the id
    // given here.
    ObjectAt(button)->GetComponent<HidePagePopupButton>()->SetAction(7, [&](int id) { objectId = id; });
    Tap(button);
    SeeNoPopup();
    EXPECT_EQ(keeper->askedBy, button);
    EXPECT_EQ(objectId, 7);
  }
}

}  // namespace
}  // namespace Play
