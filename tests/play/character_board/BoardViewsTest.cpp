/*
 * Drives the character board's views with a made-up controller that is also their model and event
 * handler, so no server is needed. BoardSample holds the master rows and the set of acquired
 * nodes; Build turns the rows into models and hands itself to the main view, which reads state
 * from it and reports taps to it. Opening a node changes the acquired set first and starts the
 * release effect second, and the callback from that effect is counted. BoardViews starts this
 * scene, waits until it is built and names the nodes, so that tests can tap them and measure where
 * they lie.
 */
#include <gmock/gmock.h>

#include "engine/ui/Input.h"
#include "engine/ui/looks/Looks.h"
#include "engine/ui/looks/SceneFiles.h"
#include "game/controller/common/BaseController.h"
#include "game/view/character_board/CharacterBoardMainView.h"
#include "game/view/character_board/CharacterSelectViews.h"
#include "game/view/character_board/EffectCharacterNewOpenEffectView.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

using namespace View::CharacterBoard;
using namespace Model::CharacterBoard;
using Joint = CharacterBoardLineJoint;

// A board without a server: a road that parts into five, a gate, a seal, locks and choices, and a small second tree.
struct BoardSample : BaseController, ICharacterBoard, ICharacterBoardEventHandler, ICharacterSelectEventHandler {
  using BaseController::OnClickCharacter;

  WIRED(CharacterBoardMainView, mainView);
  WIRED(EffectCharacterNewOpenEffectView, effectNewOpen);
  WIRED(CharacterSelectListScrollView, characterSelectListScrollView);

  // Build makes the models from these rows, so further rows have to be appended before it runs, as
  // Open does.
  std::vector<CharacterBoardNodeMstModel> nodeMasters = Nodes();
  // Empty until Build has run. The getters below look ids up with at, which throws for an id that
  // has no model.
  std::map<int, Ptr<CharacterBoardNodeModel>> nodes;
  std::set<int> acquired{1, 2};
  std::set<int> opening;  // locks
  // No tree of the sample has the id 99. ended counts the callbacks from release effects, and
  // chosenCharacter stays 0 until a character is tapped in the list.
  int tab = 99, ended = 0, chosenCharacter = 0;
  std::string rise;

  // The caller has to name the model type, because it can't be deduced from RecordClass; in return
  // the record can be written in place with designated initializers.
  template <class Model>
  static Model Of(typename Model::RecordClass record) {
    return Model(MakePtr<typename Model::RecordClass>(std::move(record)));
  }
  static std::vector<CharacterBoardAbilityMstModel> Abilities() {
    std::vector<CharacterBoardAbilityMstModel> all;
    const char* names[] = {"Warm Coat",    "Steady Pole", "Thick Boots",  "Clear Voice",
                           "Soft Landing", "Light Steps", "Quiet Breath", "Lantern for All"};
    // Ids run from 1 to 8. The comparison i < 7 becomes a number, so the first seven abilities get
    // character 1 and the eighth gets 0; effectType runs from 1 to 7 and is 1 again for the
    // eighth.
    for (int i = 0; i < 8; i++)
      all.push_back(Of<CharacterBoardAbilityMstModel>({.characterBoardAbilityMstId = i + 1,
                                                       .characterUniqueId = i < 7,
                                                       .name = names[i],
                                                       .effectType = i % 7 + 1}));
    return all;
  }
  static std::vector<CharacterBoardNodeMstModel> Nodes() {
    struct Row {
      // Members with a default can be left off at the end of a row: {2, 1, 1, 2, 1, 2} is node 2
      // below node 1 in tree 1, at x 2 and y 1, with ability 2.
      int id, parent, tree, x, y, ability, ability2 = 0, mission = 0, item = 0;
    };
    std::vector<CharacterBoardNodeMstModel> all;
    for (const Row& row : std::initializer_list<Row>{{1, 0, 1, 2, 0, 1},
                                                     {2, 1, 1, 2, 1, 2},
                                                     {10, 2, 1, 0, 2, 3},
                                                     {11, 2, 1, 1, 2, 4},
                                                     {12, 2, 1, 2, 2, 5},
                                                     {13, 2, 1, 3, 2, 8},
                                                     {14, 2, 1, 4, 2, 7},
                                                     {20, 12, 1, 2, 3, 0, 0, 0, 301},
                                                     {21, 20, 1, 2, 4, 6},
                                                     {22, 20, 1, 1, 4, 1, 2},
                                                     {23, 11, 1, 1, 3, 0},
                                                     {24, 14, 1, 4, 3, 8, 3},
                                                     {25, 13, 1, 3, 3, 2, 0, 7},
                                                     {26, 10, 1, 0, 3, 1, 0, 8},
                                                     {30, 0, 2, 0, 0, 2}})
      all.push_back(Of<CharacterBoardNodeMstModel>({.characterBoardNodeMstId = row.id,
                                                    .parentNodeMstId = row.parent,
                                                    .characterBoardTreeMstId = row.tree,
                                                    .nodePositionX = row.x,
                                                    .nodePositionY = row.y,
                                                    .missionMstId = row.mission,
                                                    .payItemMstId1 = row.item,
                                                    .characterBoardAbilityMstId1 = row.ability,
                                                    .characterBoardAbilityMstId2 = row.ability2}));
    return all;
  }

  void OnCreate() override {
    BaseController::OnCreate();
    Looks::Apply(*this, SceneFiles::Named("CharacterBoardController"), "sample");
  }
  Routine Build() {
    // The map is filled before the main view gets this object, since GetNodeModel reads from it.
    nodes = CharacterBoardNodeModelRepository::CreateAll(nodeMasters, Abilities(), {});
    // Given against the order of their priorities: the tests expect tree 1, with priority 1, under
    // the first tab.
    const std::vector trees{
        Of<CharacterBoardTreeMstModel>({.characterBoardTreeMstId = 2, .name = "The Hill", .priority = 2}),
        Of<CharacterBoardTreeMstModel>({.characterBoardTreeMstId = 1, .name = "The Road", .priority = 1})};
    co_await mainView->Initialize(*this, CharacterBoardMstModelRepository::CreateAll()[0], trees, nodeMasters);
  }
  Ref<CharacterBoardNodeViewSkill> Node(int id) const {
    return mainView->GetTreeViewData(1)->GetNodeView(id)->GetComponent<CharacterBoardNodeViewSkill>();
  }

  Ptr<CharacterBoardNodeModel> GetNodeModel(int id) const override { return nodes.at(id); }
  bool IsNodeAcquired(int id) const override { return acquired.contains(id); }
  // A node without a parent can be opened at once, the others after their parent. With 1 and 2
  // acquired, 10 to 14 are free, while 20 waits for 12.
  bool IsNodePositionReleaseOk(int id) const override {
    return nodes.at(id)->ParentNodeMstId() == 0 || IsNodeAcquired(nodes.at(id)->ParentNodeMstId());
  }
  // Acquired nodes and nodes without a mission count as opened. Of the two rows with a mission, 25
  // has mission 7 and is ready to be unlocked, and 26 has mission 8 and stays closed.
  CharacterBoardLockState GetNodeLockState(int id) const override {
    if (IsNodeAcquired(id) || !nodes.at(id)->IsMissionEnable()) return CharacterBoardLockState::Opened;
    return nodes.at(id)->MissionMstId() == 7 ? CharacterBoardLockState::Ready : CharacterBoardLockState::Closed;
  }
  // Node 24 offers the abilities 8 and 3. Once acquired it reports 3, Thick Boots, as the chosen
  // one.
  int GetChooseAbilityMstId(int id) const override { return id == 24 && IsNodeAcquired(id) ? 3 : 0; }
  int GetTabValue() const override { return tab; }
  // 777 is the id of no node here, so tree 2 has to be shown without a usable last position.
  int GetLastOpenNodeMstId(int tree) const override { return tree == 1 ? 12 : 777; }
  // Not held at zero: two acquired nodes leave 3, and ten give 5 - 10 = -5.
  int GetRemainingNodeNum() const override { return 5 - static_cast<int>(acquired.size()); }
  std::string GetBonusText(CharacterBoardBonusType) const override { return std::to_string(acquired.size() * 120); }
  // Empty until the first node is opened; after that two of the bonus types show a rise of 120,
  // which is what one more acquired node adds in GetBonusText.
  std::string GetBonusUpText(CharacterBoardBonusType type) const override {
    return type == CharacterBoardBonusType::Attack || type == CharacterBoardBonusType::GvgSpReductionLevel ? rise : "";
  }
  void PlaySound(const SoundPlayData& sound) override {}
  void UpdateDetailView() override { mainView->UpdateDetailView(*this); }
  void NodeReleaseEffectCallback() override { ended++; }

  void OnClickCharacterSelectButton() override {}
  void OnClickTreeTabButton(int tree) override {
    mainView->OnClickTreeTabButton(*this, tree, GetLastOpenNodeMstId(tree));
  }
  // The node is acquired and the rise set before the effect starts, so whatever the view asks for
  // during the effect is already the new state.
  void OnClickNodeButton(Ref<CharacterBoardNodeView> node) override {
    acquired.insert(node->NodeMstId());
    rise = "+120";
    mainView->StartNodeReleaseEffect(*this, node, true);
  }
  void OnClickSkillSelectButton(int) override {}
  void OnAddOpenNodeLimitNumButton() override {}
  void OnClickStonePopupOkButton(Ref<CharacterBoardNodeView>, CharacterBoardReselectPopupOkType) override {}
  void OnClickCharacter(const CharacterBoardMstModel& board) override { chosenCharacter = board->characterUniqueId; }
};
SCENE("BoardSample", BoardSample);

struct BoardViews : PlayFixture {
  // The additional rows go in before Build starts. Build is a coroutine, so the nodes can't be
  // named until its task has stopped running.
  void Open(std::vector<CharacterBoardNodeMstModel> additional = {}) {
    Start("BoardSample");
    screen = BaseController::Instance()->GetComponent<BoardSample>();
    screen->characterSelectListScrollView->GetObject().SetActive(false);
    std::ranges::copy(additional, std::back_inserter(screen->nodeMasters));
    const auto building = screen->StartTask(screen->Build());
    WaitUntil("the board is built", [&] { return !building.IsRunning(); });
    // Both trees are named, including the one that isn't shown, so that SeeNo and Tap can use the
    // same names after a change of tab.
    for (const auto& [id, tree] :
         {std::pair{1, screen->mainView->GetTreeViewData(1)}, {2, screen->mainView->GetTreeViewData(2)}})
      for (const auto& node : tree->nodeViews) node->GetObject().SetName(Path(node->NodeMstId()));
  }
  // How far a node lies from the middle of the window.
  double Away(int id) {
    // Both centres are taken into world space, so the scroll position and the zoom of the board
    // are part of the distance.
    const auto center = [](SceneObject& object) {
      const auto& transform = object.GetTransform();
      return transform.World().Apply(transform.LocalRect().Center());
    };
    return (center(*ObjectAt(Path(id))) - center(*ObjectAt("Viewport"))).Length();
  }
  std::string Path(int id) const { return fmt::format("node{}", id); }
  // Two fingers on the board's ground, each of which moves by so much from the other.
  void Pinch(float way) {
    for (const auto phase : {PointerPhase::Down, PointerPhase::Move, PointerPhase::Up}) {
      // The fingers go down 350 apart. A way of -100 brings them to 300 and 450, which is 150
      // apart; a positive way spreads them. Both events are sent before the frame passes, so the
      // view gets them together.
      const float moved = phase == PointerPhase::Down ? 0 : way;
      Input::Handle(PointerEvent{phase, 0, 200 - moved, 600});
      Input::Handle(PointerEvent{phase, 1, 550 + moved, 600});
      Pass(frameLength);
    }
  }

  // Filled by Open alone; a test that starts the scene in another way has to fetch the sample
  // itself.
  Ref<BoardSample> screen;
};

// Of the nodes 10 to 14, which lie side by side below one parent, 12 straight below it.
TEST_F(BoardViews, LinesMeetInJointsThatFitTheirLitBrothers) {
  Open();
  using enum Joint;
  // lit is the whole acquired set, relay and corner are the second and third joint of the line,
  // and start and time say where its animation begins.
  struct Case {
    int node;
    std::set<int> lit;
    Joint relay, corner;
    int start;
    float time;
  };
  // Node 2 lies at x 2, its children at x 0 to 4. If 10 is lit, its line already runs past 11, so
  // 11 begins at index 2 with a T at its corner. If 11 is lit, the first of the two columns
  // towards 10 is lit too, so 10 begins at index 1, halfway through. For 12, a lit brother leaves
  // the second half of the straight line: index 0, time 0.5.
  for (const auto& [node, lit, relay, corner, start, time] : std::initializer_list<Case>{
           {12, {}, None, None, 0, 0},
           {12, {11}, T_270, None, 0, 0.5f},
           {12, {13}, T_90, None, 0, 0.5f},
           {12, {10, 14}, Cross, None, 0, 0.5f},
           {11, {}, L_90, L_270, 0, 0},
           {11, {10}, L_90, T, 2, 0},
           {11, {12}, T_270, L_270, 1, 0},
           {11, {13}, T_180, L_270, 1, 0},
           {11, {12, 13}, Cross, L_270, 1, 0},
           {10, {11}, L_90, L_270, 1, 0.5f},
           {13, {}, L, L_180, 0, 0},
           {13, {14}, L, T, 2, 0},
           {13, {12}, T_90, L_180, 1, 0},
           {14, {13}, L, L_180, 1, 0.5f},
       }) {
    // Replaces the set from the start, so neither 1 nor 2 is acquired here and the result depends
    // on the brothers alone.
    screen->acquired = lit;
    const auto param = screen->Node(node)->CreateLineGetStateParam(*screen);
    EXPECT_THAT(param.lineJointArray, testing::ElementsAre(None, relay, corner)) << node << testing::PrintToString(lit);
    EXPECT_EQ(param.startLineIndex, start) << node << testing::PrintToString(lit);
    EXPECT_FLOAT_EQ(param.startAnimeNormalizeTime, time) << node << testing::PrintToString(lit);
  }
}

TEST_F(BoardViews, ANodeIsOpenedWithItsLineAndWhatItGivesIsSeen) {
  Open();
  Shot("closed");
  // Parents come before their children: 14 before 24, 12 before 20 and 20 before 21. The picture
  // is taken half a second into each effect, and three more seconds let it end before the next
  // tap.
  for (const int id : {11, 14, 10, 13, 12, 20, 21, 24}) {
    Tap(Path(id));
    Pass(0.5);
    Shot(fmt::format("opening-{}", id));
    Pass(3);
  }
  EXPECT_EQ(screen->ended, 8);
  SeeText("nodeCountValueText", "-5");
  SeeText("node24/statusText", "Thick Boots");
  Shot("open");
}

TEST_F(BoardViews, EachTreeShowsWhereThePlayerWas) {
  Open();  // the tab that was stored is gone, so the first one is shown
  SeeNo(Path(30));
  EXPECT_LT(Away(12), 60);  // as near as the end of the board lets it
  // Moves the board away from node 12, to show that a tap on the tab already open leaves the
  // position alone, while coming back from the other tab goes to node 12 again.
  Drag("Viewport", {0, 150});
  const double away = Away(12);
  Tap("treeTabButtonContent#0");
  EXPECT_NEAR(Away(12), away, 1);
  Tap("treeTabButtonContent#1");
  SeeNo(Path(12));
  EXPECT_LT(Away(30), 1);  // the node that was stored is gone, too
  // Zooming must keep the middle of the window in place, so node 30 stays centred.
  Pinch(-100);
  EXPECT_LT(Away(30), 1);
  Tap("treeTabButtonContent#0");
  EXPECT_LT(Away(12), 60);
  // The fingers closed to 150 / 350, about 0.43, but the scale is expected to be exactly 0.5, and
  // to outlast the change of tree.
  EXPECT_FLOAT_EQ(ObjectAt("Viewport/Content")->GetTransform().Scale().x, 0.5f);
  Drag("scrollSnapSelector", {-250, 0});
  Shot("second page");
}

TEST_F(BoardViews, FaultyRowsAndEndlessEffectsHoldNothingUp) {
  const auto node = [](int id, int parent, int x, int y, int ability) {
    return BoardSample::Of<CharacterBoardNodeMstModel>({.characterBoardNodeMstId = id,
                                                        .parentNodeMstId = parent,
                                                        .characterBoardTreeMstId = 1,
                                                        .nodePositionX = x,
                                                        .nodePositionY = y,
                                                        .characterBoardAbilityMstId1 = ability});
  };
  // Beside, above and on its parent; with an ability that nobody knows; below a node that comes later.
  Open({node(40, 2, 3, 1, 1), node(41, 2, 3, 0, 1), node(42, 2, 2, 1, 999), node(43, 44, 0, 0, 1),
        node(44, 2, 1, 1, 1)});
  // With a speed of 0 these animations never reach their end, so the release has to finish without
  // waiting for them.
  screen->Node(11)->GetComponent<Animator>()->SetSpeed(0);
  for (const auto& line : ObjectAt("LineContent")->GetComponentsInChildren<Animator>()) line->SetSpeed(0);
  for (const int id : {11, 40, 41, 42}) {
    const int ended = screen->ended;
    // Calling the handler instead of tapping also reaches node 42, which lies on the same spot as
    // node 2.
    screen->OnClickNodeButton(screen->Node(id));
    WaitUntil("the node is open", [&] { return screen->ended > ended; });
  }
  Shot("faulty");
}

TEST_F(BoardViews, CharactersStandFourInARow) {
  Start("BoardSample");
  // Open isn't used here, so the fixture's own screen is still empty; this local one hides it.
  const auto screen = BaseController::Instance()->GetComponent<BoardSample>();
  screen->mainView->GetObject().SetActive(false);
  Looks::Apply(screen->characterSelectListScrollView->GetObject(),
               Json::Object({{"at", "stretch"}, {"x", 14}, {"y", Json::Array({190, 150})}}), "sample");
  const auto boards = CharacterBoardMstModelRepository::CreateAll();
  // Nine boards make rows of 4, 4 and 1. The last two are the same board, so the ninth breaks the
  // alternation and a tap on it must give boards[1], where a plain alternation would give
  // boards[0].
  screen->characterSelectListScrollView->InitializeSetData(
      {boards[0], boards[1], boards[0], boards[1], boards[0], boards[1], boards[0], boards[1], boards[1]});
  EXPECT_EQ(CountRows("scroller"), 3);
  SeeNo("scroller#2/parts1");
  Tap("scroller#2/parts0");
  EXPECT_EQ(screen->chosenCharacter, boards[1]->characterUniqueId);
}

TEST_F(BoardViews, TheAnnouncementOfMoreNodesClosesOnce) {
  Open();
  screen->effectNewOpen->OnSetNewOpenEffect();
  Pass(1);
  Shot("announced");
  Tap("effectQuestNewEffectCloseButton");
  // Checked right after the tap, while the effect may still be on the screen: a second tap must
  // find no active button.
  EXPECT_FALSE(screen->effectNewOpen->IsButtonActive());
  WaitUntil("it has gone", [&] { return !screen->effectNewOpen->IsShow(); });
  SeeThatPlayerCanGoOn();
}

}  // namespace
}  // namespace Play
