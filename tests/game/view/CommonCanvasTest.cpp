/*
 * Checks the frame around the screens: the footer, whose tabs lead to other areas, and the back
 * canvas, which shares one background between screens. Light screens and prefabs are registered
 * under the names the game loads, so no real area is needed. The fixture opens the stage on
 * QuestMenu; the tests then tap tabs or ask BackCanvas for types of background and count the
 * callbacks.
 */
#include <gtest/gtest.h>

#include "engine/core/Frame.h"
#include "engine/core/scene/SceneDouble.h"
#include "engine/ui/Input.h"
#include "engine/ui/Stage.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/view/common_canvas/CommonCanvasRoot.h"

namespace Varek::View::CommonCanvas {
namespace {

using enum BackType;

class AreaScreen : public BaseController {};
SCENE_DOUBLE("QuestMenu", AreaScreen);
SCENE_DOUBLE("DeckTop", AreaScreen);

class TestBackground : public Component {};
PREFAB("Prefab/Varek/Guild/GuildBackground", TestBackground);

class TestMap : public Component, public IMapBackground {
 public:
  // Calls back at once, so a test can count the call without letting frames pass.
  void ShowArea(int questAreaMstId, Callback<> callback, std::optional<float>) override {
    area = questAreaMstId;
    callback();
  }
  // Static, so that a test can read the area without getting hold of the map that BackCanvas made.
  static inline int area = 0;
};
PREFAB("Prefab/Varek/QuestOutBattle/QuestEventMapScrollBackGround", TestMap);

void RunFor(double seconds) {
  for (double passed = 0; passed < seconds; passed += 0.05) Frame::Step(0.05);
}

class CommonCanvasTest : public testing::Test {
 protected:
  void SetUp() override {
    Stage::Open();
    SceneManager::Load("QuestMenu");
    RunFor(1);
  }
  static std::string Scene() { return BaseController::Instance()->SceneName(); }
};

}  // namespace

TEST_F(CommonCanvasTest, TabsLeadToTheOtherAreasOnce) {
  EXPECT_TRUE(Input::Tap("footerButtonViewList1"));  // where the player is already
  RunFor(1);
  // The tap found the tab but added no second entry to the history of screens.
  EXPECT_EQ(BaseController::queueDatas().size(), 1u);

  Input::Tap("footerButtonViewList2");
  // Takes the masks away so that they can't be what stops the next tap; the short time since the
  // last one has to.
  IEventMask::Instance()->HideAll();
  Input::Tap("footerButtonViewList1");  // too soon after the other
  RunFor(1);
  EXPECT_EQ(Scene(), "DeckTop");
  Input::Tap("footerButtonViewList1");
  RunFor(1);
  EXPECT_EQ(Scene(), "QuestMenu");
}

// TabOf needs no loaded scene, so this test does without the fixture. Several scenes can share a
// tab, and a scene without one, like the empty name, gives None.
TEST(FooterCanvasTest, EveryAreaHasItsTab) {
  using enum FooterButtonType;
  for (const auto& [scene, tab] : {std::pair{"Mypage", MyPage},
                                   {"MissionTop", MyPage},
                                   {"QuestEventMap2D", Quest},
                                   {"JobAwakenedSelection", Merge},
                                   {"VozOneTimeToken", Menu},
                                   {"Login", None},
                                   {"", None}})
    EXPECT_EQ(FooterCanvas::TabOf(scene), tab) << scene;
}

TEST_F(CommonCanvasTest, ScreensThatWantTheSameBackgroundShareIt) {
  const auto back = BackCanvas::Instance();
  int ready = 0;
  const auto show = [&](BackType type) { back->Init(type, [&] { ready++; }); };
  // The parts shown behind ordinary backgrounds; the map hides them.
  const auto common = back->GetObject().Child("commonBackgroundParts");

  show(Guild);
  const auto guild = back->BackGroundObj();
  ASSERT_TRUE(guild);
  // NoChange leaves the guild background standing, and asking for Guild again must not make a
  // second one.
  show(NoChange);
  show(Guild);
  EXPECT_EQ(back->BackGroundObj(), guild);

  show(QuestEventScrollMap);
  EXPECT_FALSE(common->IsActive());
  // No background can be made for this type, so the map goes and the common parts come back.
  show(SugorokuReward);  // not there
  // The old backgrounds are gone for their references only after a frame.
  RunFor(0.1);
  EXPECT_FALSE(guild || back->BackGroundObj());
  EXPECT_TRUE(common->IsActive());
  show(None);
  EXPECT_FALSE(back->GetObject().IsActive());
  EXPECT_EQ(ready, 2);  // NoChange and the map

  show(Black);
  // Leaving Black must take its image away as well as bring the common parts back.
  back->SetBackground(Default);
  EXPECT_TRUE(common->IsActive());
  EXPECT_FALSE(back->GetObject().Child("blackBackgroundImage")->IsActive());
}

TEST_F(CommonCanvasTest, AMapShowsAnotherAreaWithoutComingAnew) {
  const auto back = BackCanvas::Instance();
  int ready = 0;
  back->Init(QuestEventScrollMap);
  const auto map = back->BackGroundObj();
  // The same type with an area keeps the map and passes 12 on to its ShowArea. The callback is run
  // by the map, once.
  back->SetBackground(QuestEventScrollMap, [&] { ready++; }, 12);
  EXPECT_EQ(back->BackGroundObj(), map);
  EXPECT_EQ(TestMap::area, 12);
  EXPECT_EQ(ready, 1);
}

}  // namespace Varek::View::CommonCanvas
