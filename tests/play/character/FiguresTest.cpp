/*
 * Checks which texture pages and rigs the figures of jobs and enemies end up with when loads
 * succeed, are refused, never arrive or overtake one another. Put hangs a new view under the
 * shared sheet object, the test hands it a job or an enemy, and loading goes on while Pass or
 * WaitUntil lets time go by. Page(0) holds the look of the job and Page(1) the weapon, so
 * comparing texture pointers tells figures apart. A fault has to be added to the server before the
 * load that it is meant to hit.
 */
#include "game/manager/common/EnemySpineObjectFactory.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/view/character/SpineAvatar.h"
#include "game/view/common/figure/CharacterSpineShaderView.h"
#include "game/view/common/figure/EnemySpineShaderView.h"
#include "game/view/common/figure/SpiritController.h"
#include "tests/play/stage/Cast.h"

namespace Play {
namespace {

using namespace Varek::View::Common;
using Varek::CardModelRepository;
using Varek::View::Character::SpineAvatar;

class FiguresWalk : public Cast {
 protected:
  Ref<SceneObject> sheet;

  void SetUp() override {
    Cast::SetUp();
    sheet = SceneObject::Create("sheet");
  }
  template <class T>
  Ref<T> Put(Vector2 place) {
    // The view becomes a child of sheet, which lets a test find its parts later with one search
    // through the sheet's children.
    const auto view = SceneObject::Create("figure", sheet.Get())->AddComponent<T>();
    view->GetObject().GetTransform().SetAnchoredPosition(place);
    return view;
  }
  static auto Job(int id) { return Varek::CharacterModelRepository::MakeByCharacterMstId(id); }
  // Lays figures out in rows of four, 180 apart and centred on zero, with 260 between rows. Index
  // 5 with top 360 is column 1 of row 1, which gives x = 180 - 270 = -90 and y = 360 - 260 = 100.
  static Vector2 Cell(int index, float top) {
    return {static_cast<float>(index % 4) * 180 - 270, top - static_cast<float>(index / 4) * 260};
  }
};

}  // namespace

TEST_F(FiguresWalk, EveryJobHasItsLookAndItsWeapon) {
  std::vector<Ref<SpineAvatar>> avatars;
  const auto weapons = Varek::CardMstModelRepository::GetWhere([](auto& card) { return card.cardType == 1; });
  for (int i = 0; i < 8; i++) {
    // Spreads the eight picks evenly over the list: of 80 weapons, i = 7 takes index 71. The + 1
    // means that the list needs at least nine entries, or the last pick lies beyond its end.
    const auto& weapon = weapons[weapons.size() * static_cast<size_t>(i) / 8 + 1];
    avatars.push_back(Put<SpineAvatar>(Cell(i, 360)));
    avatars.back()->isUI = true;
    avatars.back()->Initialize(Job(i + 1), CardModelRepository::GetCardModel(weapon->cardMstId), {42, 42});
  }
  const auto nightmares = Varek::CardMstModelRepository::GetWhere([](auto& card) { return card.cardType == 3; });
  // Without the + 1 one entry is enough here; with fewer than eight, some enemies simply come
  // twice.
  for (int i = 0; i < 8; i++)
    Put<EnemySpineShaderView>(Cell(i, -200))->SetUI(nightmares[nightmares.size() * static_cast<size_t>(i) / 8]);
  Pass(1);
  Shot("figures");
  // A set drops equal pointers, so it reaches eight only if no two jobs share a sheet. One job
  // drawn with the look of another would make it seven.
  std::set<TexturePtr> sheets;
  for (const auto& avatar : avatars) {
    EXPECT_TRUE(avatar->IsSetuped() && avatar->MeshRenderer()->Page(1));
    sheets.insert(avatar->MeshRenderer()->Page(0));
  }
  EXPECT_EQ(sheets.size(), 8u);
  EXPECT_EQ(sheet->GetComponentsInChildren<SpiritController>().size(), 1u);
  EXPECT_EQ(sheet->GetComponentsInChildren<EnemySpineManager>().size(), 8u);
}

TEST_F(FiguresWalk, EveryJobHasItsLargeArt) {
  // The index skips a row to make room for the large figures: i = 0 to 3 give cells 0 to 3, while
  // i = 4 to 7 give 8 to 11, which is 520 lower instead of 260.
  for (int i = 0; i < 8; i++) Put<CharacterSpineShaderView>(Cell(i * 2 - i % 4, 100))->SetSpine(Job(i + 1));
  Pass(1);
  Shot("art");
  std::set<TexturePtr> sheets;
  for (const auto& figure : sheet->GetComponentsInChildren<Figure>()) sheets.insert(figure->Page(0));
  EXPECT_EQ(sheets.size(), 8u);
}

TEST_F(FiguresWalk, ARefusedJobLeavesNothingOfTheOneBefore) {
  const auto avatar = Put<SpineAvatar>({-200, 0});
  const auto art = Put<CharacterSpineShaderView>({150, 0});
  avatar->isUI = true;
  avatar->Initialize(Job(2), nullptr, {50, 50});
  art->SetSpine(Job(2));
  Pass(1);
  // Added only after job 2 has loaded in both views, so that there is an old look which the
  // refused job 5 could leave standing.
  server.faults.Add({.path = "*character_spine*", .times = Fault::Always, .httpStatus = 404});
  bool hasAnswered = false;
  avatar->ReInitialize(Job(5), nullptr, [&] { hasAnswered = true; });
  art->SetSpine(Job(5));
  // The avatar reports back even when its sheet is refused. SetSpine is given no callback here, so
  // for the large art the sign is that the child with the old figure is gone.
  WaitUntil("the answers", [&] { return hasAnswered && art->GetObject().Children().empty(); });
  EXPECT_FALSE(avatar->MeshRenderer()->Page(0));
}

// After 20 seconds of silence a fighter stayed grey for the whole battle.
TEST_F(FiguresWalk, AJobGetsItsLookHoweverLateThatComes) {
  server.faults.Add({.path = "*character_spine*", .times = Fault::Always, .delivery = Delivery::Never});
  const auto avatar = Put<SpineAvatar>({});
  avatar->Initialize(Job(2), nullptr, {50, 50});
  // Longer than the 20 seconds named above, so a load that gives up after that time would fail
  // this test.
  Pass(30);
  const TexturePtr standBy = avatar->MeshRenderer()->Page(0);
  EXPECT_TRUE(standBy);
  // Nobody calls Initialize again: the load begun at the start has to get through by itself once
  // the server delivers.
  server.faults.Clear();
  WaitUntil("the look", [&] { return avatar->MeshRenderer()->Page(0) != standBy; });
}

TEST_F(FiguresWalk, ABodyThatHoldsNoWeaponLaysDownThatOfTheJobBefore) {
  const auto weapon = CardModelRepository::GetCardModel(111);
  // The record is copied before motionType changes, so this unarmed body is still job 2 in its
  // other values and the stored master stays as it is.
  auto master = *Varek::CharacterMstModelRepository::GetByCharacterMstId(2);
  master.motionType = static_cast<int>(Varek::Data::Mst::MotionType::CharacterType6);
  const auto unarmed = MakePtr<Varek::CharacterModel>(
      Varek::CharacterMstModel(MakePtr<const Varek::Data::Mst::CharacterMstRecord>(master)));
  const auto avatar = Put<SpineAvatar>({});
  avatar->Initialize(Job(2), weapon, {50, 50});
  // The weapon has to be seen first. Otherwise the empty pages at the end would prove nothing,
  // since they could be empty because the first load had not finished.
  WaitUntil("the weapon", [&] { return !!avatar->MeshRenderer()->Page(1); });
  avatar->ReInitialize(unarmed, weapon);
  WaitUntil("the other job", [&] { return avatar->IsSetuped(); });
  EXPECT_FALSE(avatar->MeshRenderer()->Page(1));
  EXPECT_FALSE(avatar->MeshRenderer()->Page(2));
}

TEST_F(FiguresWalk, OfTwoLoadsTheLaterOneShowsAlsoWhenItArrivesFirst) {
  // The second avatar loads job 2 beforehand. It supplies the page to compare with, and job 2 can
  // then be ready sooner than job 5, which is first asked for below.
  const auto avatar = Put<SpineAvatar>({-200, 0}), model = Put<SpineAvatar>({-200, -400});
  const auto art = Put<CharacterSpineShaderView>({150, 0});
  model->Initialize(Job(2), nullptr, {50, 50});
  art->SetSpine(Job(2));
  Pass(1);

  int answers = 0;
  avatar->Initialize(Job(5), nullptr, {50, 50}, [&](auto) { answers++; });
  avatar->ReInitialize(Job(2), nullptr, [&] { answers++; });
  art->SetSpine(Job(5));
  art->SetSpine(Job(2));
  EXPECT_FALSE(avatar->MeshRenderer()->IsEnabled()) << "not before it stands at ease";
  Pass(1);
  // The overtaken load answers as well, so a caller waiting for its callback is not left hanging.
  EXPECT_EQ(answers, 2);
  EXPECT_TRUE(avatar->MeshRenderer()->IsEnabled());
  EXPECT_EQ(avatar->MeshRenderer()->Page(0), model->MeshRenderer()->Page(0));
  EXPECT_FALSE(Sorting::StageLayerOf(*art->CharacterSpineManager()->SpineObject())) << "it is a part of the screen";
  // One child means that the figure of job 5 was neither kept beside the later one nor added when
  // it came in late.
  ASSERT_EQ(art->GetObject().Children().size(), 1u);
  EXPECT_EQ(art->GetObject().Children()[0]->Name(), "character_spine_l_2");
}

// A container used to stop whichever creation had begun last.
TEST_F(FiguresWalk, AMissingEnemyIsTheStandByOneAndNoOtherContainerStopsIt) {
  const auto left = Put<EnemySpineParts>({}), staying = Put<EnemySpineParts>({});
  Ref<EnemySpineManager> enemy;
  // This container is destroyed before its enemy is made, so its callback must not run at all.
  left->Setup(6, 2, 1, 0, Varek::CardRarity::A, false, false, {}, [](auto) { ADD_FAILURE(); });
  staying->Setup(6, 2, 1, 77, Varek::CardRarity::SS, false, false, {}, [&](auto made) { enemy = made; });
  // Destroyed after the other container has begun its own creation, so that stopping the wrong one
  // would leave the wait below without an enemy.
  left->GetObject().DestroyNow();
  WaitUntil("the enemy", [&] { return enemy != nullptr; });
  EXPECT_EQ(enemy->SkeletonAnimator()->GetRig(), Rig::BuiltIn("standby"));
  EXPECT_EQ(enemy->Animator()->GetInteger("ModeNum"), 1);
}

}  // namespace Play
