/*
 * Checks that the right animated figure stands on the deck, home and card detail screens, and that
 * just one stands there. Figures are told apart by the textures on their pages or by their rig,
 * with the built-in "standby" rig as the sign that no real one has loaded. Decks are created on
 * the server before the client starts, and the helpers then open a scene and hand back its figure.
 */
#include "game/controller/common/BaseController.h"
#include "game/data/my_page/MyPageValues.h"
#include "game/event_handler/card/CardDetailInitialData.h"
#include "game/event_handler/deck/DeckInitialData.h"
#include "game/model/card/CardModelRepository.h"
#include "game/view/character/SpineAvatar.h"
#include "game/view/common/figure/EnemySpineManager.h"
#include "tests/play/deck/DeckFixture.h"

namespace Play {
namespace {

using View::Character::SpineAvatar;
using View::Common::EnemySpineManager;

struct FiguresOnScreens : DeckFixture {
  // Places in the figure's list of textures: the character's own sheet and the weapon it holds.
  static constexpr size_t sheet = 0, weapon = 1;
  static constexpr int jobCount = 8;

  // A deck of that job, which holds one weapon.
  int AddDeck(int characterMstId, int cardMstId) {
    int id = 0;
    OnServer([&](Player& ann) {
      Standin::DecksOf(ann);
      UpdateDeckCardDataReq contents;
      contents.characterDataId = Standin::GiveJob(ann, characterMstId).characterDataId;
      contents.weaponCardDataIds = {Standin::GiveCard(ann, cardMstId).cardDataId};
      id = Standin::AddDeck(ann, contents).deckDataId;
    });
    return id;
  }
  Ref<Figure> OpenDeck(int deckDataId) {
    BaseController::Instance()->OnTransitionSceneStart(
        "DeckDetail",
        DeckDetailInitialData{.deckDataId = deckDataId, .characterDataId = Stored(deckDataId).characterDataId});
    SeeScreen("DeckDetail");
    // Gives the figure time to appear before it is looked up.
    Pass(0.5);
    return ObjectAt("characterParts")->GetComponentInChildren<SpineAvatar>()->MeshRenderer();
  }
  // Opens the details with a page for each card of type 3, built from the masters, so the player
  // needn't own them. Returns the number of pages; at least one such card must exist.
  size_t OpenNightmares() {
    CardDetailInitialData data{.isCardMstOnly = true};
    for (const auto& card : CardMstModelRepository::GetWhere([](auto& card) { return card.cardType == 3; }))
      data.cardModelList.push_back(CardModelRepository::MakeCardModel(card->cardMstId));
    data.cardMstId = data.cardModelList.front()->CardMstId();
    BaseController::Instance()->OnAliveTransitionSceneStart("CardDetail", data);
    SeeScreen("CardDetail");
    return data.cardModelList.size();
  }
  // Counts figures under the whole controller, so one left over from an earlier page is counted
  // too.
  static auto Nightmares() {
    return BaseController::Instance()->GetObject().GetComponentsInChildren<EnemySpineManager>();
  }
};

TEST_F(FiguresOnScreens, EachJobStandsInItsDeckWithTheWeaponAndAtHome) {
  frameLength = 0.1;
  std::vector<int> decks;
  for (int job = 1; job <= jobCount; job++) decks.push_back(AddDeck(job, job % 2 ? spear : crossbow));
  Start();
  std::set<TexturePtr> sheets;
  for (int job = 1; job <= jobCount; job++) {
    const auto figure = OpenDeck(decks[job - 1]);
    EXPECT_TRUE(figure->IsEnabled() && figure->Page(weapon)) << job;
    // A set keeps equal textures once, so eight entries at the end prove that no two jobs share a
    // sheet.
    sheets.insert(figure->Page(sheet));

    StoredValueBase::SetValue(Data::MyPage::MyPageCharacterValue{.mypageCharacterMstId = job});
    BaseController::Instance()->OnTransitionSceneStart(SceneType::Mypage);
    SeeScreen("Mypage");
    See(fmt::format("spineContainer/character_spine_l_{}", job));
    // The figure of the job before must be gone, or there would be two children.
    EXPECT_EQ(ObjectAt("characterSpineShaderView")->Children().size(), 1u);
  }
  EXPECT_EQ(sheets.size(), jobCount);
}

TEST_F(FiguresOnScreens, EachNightmareStandsInItsDetailAndQuickPagingDoublesNone) {
  frameLength = 0.1;
  Start();
  const size_t count = OpenNightmares();
  Ref<EnemySpineManager> last;
  for (size_t page = 0; page < count; page++) {
    if (page > 0) Tap("rightButton");
    // A reference turns empty when its figure is destroyed. Without that test the old figure alone
    // would satisfy the count of 1, and the page would be checked against the wrong one.
    WaitUntil("its figure alone", [&] { return !last && Nightmares().size() == 1; });
    last = Nightmares().front();
    EXPECT_NE(last->SkeletonAnimator()->GetRig(), Rig::BuiltIn("standby")) << page;
  }
  // Four pages are turned without a wait, so loads overlap; one figure may remain.
  for (int i = 0; i < 4; i++) TapAndGoOn("leftButton");
  Pass(1);
  EXPECT_EQ(Nightmares().size(), 1u);
}

TEST_F(FiguresOnScreens, RefusedBundlesAndAQuickLeaveShowNoWrongFigure) {
  const int deck = AddDeck(5, spear);
  Start();
  server.faults.Add({.path = "*character_spine*", .times = Fault::Always, .httpStatus = 404});
  // The first nightmare bundle comes after eight seconds, when the detail screen has been left,
  // and must not put a figure anywhere. Later requests get the 404 of the next fault, so the
  // second visit stays with the standby rig.
  server.faults.Add({.path = "*enemy_spine*", .delay = std::chrono::seconds(8)});
  server.faults.Add({.path = "*enemy_spine*", .times = Fault::Always, .httpStatus = 404});
  OpenNightmares();
  Tap("backButton");
  Pass(8);
  EXPECT_FALSE(SceneObject::FindFirst<EnemySpineManager>());

  OpenNightmares();
  Tap("rightButton");
  WaitUntil("a figure", [] { return Nightmares().size() == 1; });
  EXPECT_EQ(Nightmares().front()->SkeletonAnimator()->GetRig(), Rig::BuiltIn("standby"));
  Tap("backButton");
  EXPECT_FALSE(OpenDeck(deck)->Page(sheet));
  SeeThatPlayerCanGoOn();
}

}  // namespace
}  // namespace Play
