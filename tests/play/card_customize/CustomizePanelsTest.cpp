/*
 * Drives two panels of the customize screen inside a bare test scene, without the real screen
 * around them. The controller wires the material panel and the skill list; each test starts the
 * scene, fetches that controller and feeds a panel directly with data built on the spot. The first
 * test fills the material list with growing numbers of kinds and checks its rows and scroll
 * arrows. The second switches the skill list from one type to another and counts its buttons.
 */
#include "game/controller/common/BaseController.h"
#include "game/model/card/CardModelRepository.h"
#include "game/unseen/CustomizePieces.h"
#include "game/view/card_customize/ParameterCustomizeViews.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

using namespace View::CardCustomize;

class CustomizePanelsScreen : public BaseController {
 public:
  WIRED(ParameterCustomizeMaterial, material);
  WIRED(CardCustomizeSkillScrollView, skills);
};
SCENE("CustomizePanels", CustomizePanelsScreen);

struct CustomizePanels : PlayFixture {};

// The sample game has but two materials that raise stats.
TEST_F(CustomizePanels, ManyMaterialsStandInTwoRowsThatScroll) {
  Start("CustomizePanels");
  const auto screen = BaseController::GetController<CustomizePanelsScreen>("CustomizePanels");
  const auto show = [&](size_t kinds) {
    // Takes items of whatever sort until there are enough kinds, with 3 of each. If the masters
    // had fewer items than asked for, the row count below would fail.
    std::vector<ParameterAllotment::Material> materials;
    for (const auto& item : ItemMstModelRepository::GetAll())
      if (materials.size() < kinds) materials.push_back({item, 3});
    ParameterAllotment all(*CardModelRepository::MakeCardModel(1112), {.maxPlusAttack = 100, .maxPlusDefence = 100},
                           materials);
    for (const auto& [item, num] : materials) all.Add(item->itemMstId, ParameterCategory::Attack);
    // The first kind is now used once for attack and once for defence, so its row must read x2,
    // while the other kinds are used once.
    all.Add(materials[0].item->itemMstId, ParameterCategory::Defence);
    screen->material->Initialize(all);
    Pass(1);
    EXPECT_EQ(CountRows("scrollView"), kinds);
    SeeText("scrollView#0/objectCount", "x2");
    Shot(fmt::format("{} kinds", kinds));
  };
  for (const size_t kinds : {3, 8}) {
    show(kinds);
    SeeNo("rightArrowButton");
  }
  // 3 and 8 kinds fit without scrolling; 13 don't, so the right arrow has to be there to be
  // tapped.
  show(13);
  Tap("rightArrowButton");
  // Gives the list time to glide to its end; the right arrow goes only once there is nothing
  // further to the right.
  Pass(1.2);
  Shot("at the end");
  SeeNo("rightArrowButton");
  Tap("leftArrowButton");
  Pass(1.2);
  See("rightArrowButton");
}

TEST_F(CustomizePanels, TheOtherListHasAButtonForEachSkillOfAKind) {
  Start("CustomizePanels");
  const auto screen = BaseController::GetController<CustomizePanelsScreen>("CustomizePanels");
  const auto skill = [](int category) {
    return Model::Skill::SkillMstModel(
        MakePtr<Data::Mst::SkillMstRecord>(Data::Mst::SkillMstRecord{.category = category}));
  };
  // The two skills of category 1 are the two Front buttons expected below. The counts fall from 2
  // to 1 to 0, so a button left over from the type before would be noticed.
  screen->skills->SetData({skill(1), skill(4), skill(1), skill(2)});
  for (const auto& [type, count] :
       {std::pair{SkillCustomType::Front, 2}, {SkillCustomType::Quest, 1}, {SkillCustomType::Auto, 0}}) {
    screen->skills->SetSkillDataBySkillType(type);
    EXPECT_EQ(screen->skills->GetObject().Child("parent")->Children().size(), count);
  }
}

}  // namespace
}  // namespace Play
