#include "game/config/gacha/GachaDefine.h"
#include "game/controller/common/BaseController.h"
#include "game/data/gacha/LimitBreakGachaSelectedCardValue.h"
#include "game/model/common/ObjectModel.h"
#include "game/view/gacha/GachaConfirmCommonPopupView.h"
#include "game/view/gacha/GachaLimitedButtonView.h"
#include "game/view/gacha/GachaSpecialButtonViews.h"
#include "tests/play/PlayFixture.h"
#include "tests/play/gacha/GachaListener.h"

namespace Play {
namespace {

using namespace Varek::Data::Mst;
using Model::Gacha::GachaSeriesData;

// The draw buttons and what they ask, without the gacha's own screen. A series of one draw, until a test says
// otherwise.
struct GachaDrawViews : PlayFixture {
  GachaSeriesMstRecord master{.gachaSeriesMstId = 700, .gachaGroupId = 3, .name = "The Cellar Door"};
  GachaMstRecord draw{
      .gachaMstId = 700, .gachaSeriesMstId = 700, .gachaType = 1, .repeatCount = 11, .payType = 1, .price = 3000};
  GachaDataRecord counts{.gachaMstId = 700, .gachaSeriesMstId = 700, .gachaType = 1};
  GachaSeriesData rest;
  Ptr<GachaMstContainer> masters;
  Ref<GachaListener> screen;
  Ref<SceneObject> page;

  void SetUp() override {
    Start("QuestMenu");
    masters = MakePtr<GachaMstContainer>(GachaMstContainer::Jobs());
    SceneObject& front = BaseController::Instance()->GetObject();
    screen = front.AddComponent<GachaListener>();
    page = SceneObject::Create("page", &front);
    page->GetTransform().Stretch();
    page->AddComponent<Image>()->SetColor(Color::FromBytes(40, 26, 20));
  }

  template <class Model>
  static Model ModelOf(typename Model::RecordClass row) {
    return Model(MakePtr<typename Model::RecordClass>(std::move(row)));
  }
  GachaMstModel Draw() const { return ModelOf<GachaMstModel>(draw); }
  Ptr<GachaDataModel> Counts() const { return MakePtr<GachaDataModel>(counts); }
  Ptr<GachaSeriesModel> Series() const {
    GachaSeriesData data = rest;
    data.gachaSeriesMstModel = ModelOf<GachaSeriesMstModel>(master);
    data.gachaMstModelList = {Draw()};
    data.gachaDataModelList = {Counts()};
    return MakePtr<GachaSeriesModel>(std::move(data), Data::Gacha::LimitBreakGachaSelectedCardValue(), *masters);
  }

  template <class View>
  Ref<View> Put(const std::string& name, Vector2 place) {
    const auto view = SceneObject::Create(name, page.Get())->AddComponent<View>();
    view->GetObject().GetTransform().SetAnchoredPosition(place);
    return view;
  }
};

TEST_F(GachaDrawViews, ALimitedDrawIsCoveredWhenItIsUsedUpAndItsPageHasArrived) {
  draw.limitedCount = 3;
  draw.minRarity = 5;
  const struct {
    const char* name;
    int drawn;
    bool isLimited;
    const char* left;
    bool canDraw;
  } cases[] = {{"some", 1, true, "2</color> left", true},
               {"none", 3, true, "0</color> left", false},
               {"unlimited", 9, false, "", true}};
  float y = 400;
  for (const auto& [name, drawn, isLimited, left, canDraw] : cases) {
    SCOPED_TRACE(name);
    counts.drawTotalCount = drawn;
    draw.limitedCount = isLimited ? 3 : 0;
    const auto view = Put<GachaLimitedButtonView>(name, {0, y});
    y -= 240;
    view->SetUI(Draw(), "1 SS or better", "11 Draws", Counts(), !canDraw, false);
    view->SetUIAfterTransition();
    Pass(0.5);
    const std::string path = name;
    EXPECT_EQ(IsShown(path + "/limitedText"), isLimited);
    if (isLimited) SeeWords(left);
    screen->last = "";
    EXPECT_EQ(CanTap(path + "/button"), canDraw);
    EXPECT_EQ(IsShown(path + "/limitedButtonDisableText"), !canDraw);
    if (canDraw) Tap(path + "/button");
    EXPECT_EQ(screen->last, canDraw ? "OnGachaButtonClick" : "");
  }
  Shot("limited draws");
}

}  // namespace
}  // namespace Play
