/*
 * Opens the board's main view over masters made in memory and collects the working time of each
 * frame. BoardBench is both the component that builds the data and the board that the view
 * questions through ICharacterBoard. Open loads the scene, starts Build and steps frames until it
 * has ended; both benchmarks begin with it. The figures to read are the counters, as the usual
 * time of a round also holds the loading or the whole run of frames.
 */
#include "bench/SecondsWorked.h"
#include "bench/WithTables.h"
#include "engine/core/Frame.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/ui/Stage.h"
#include "game/view/character_board/CharacterBoardMainView.h"

// A board of three trees with 150 nodes each, half of them open. No frame should take more than 33 ms while it is
// built, and 99 of 100 less than 8 ms while it is scrolled and zoomed. Drawing is not measured.
namespace Varek::View::CharacterBoard {

using namespace Model::CharacterBoard;

// Node ids are tree * 1000 + index, so a tree must stay within 1,000 nodes or its ids run into
// those of the next.
constexpr int trees = 3, nodesOfTree = 150, columns = 5;

// The model must be named at the call, as it can't be deduced from its record; that is what lets
// the record be written in braces.
template <class Model>
static Model Of(typename Model::RecordClass record) {
  return Model(MakePtr<typename Model::RecordClass>(std::move(record)));
}

struct BoardBench : Component, ICharacterBoard {
  WIRED(CharacterBoardMainView, mainView);
  std::vector<CharacterBoardTreeMstModel> treeList;
  std::vector<CharacterBoardNodeMstModel> nodeList;
  std::map<int, Ptr<CharacterBoardNodeModel>> nodes;

  Routine Build() {
    for (int tree = 1; tree <= trees; tree++) {
      treeList.push_back(Of<CharacterBoardTreeMstModel>({.characterBoardTreeMstId = tree, .name = "Tree"}));
      // The first five nodes have parent 0; every later one points to a lower index, so there are
      // no circles. Node 7 of tree 1 stands at column 2, row 1, and its parent is 1000 + 7 - 5 + 1
      // = 1003.
      for (int i = 0; i < nodesOfTree; i++)
        nodeList.push_back(
            Of<CharacterBoardNodeMstModel>({.characterBoardNodeMstId = tree * 1000 + i,
                                            .parentNodeMstId = i < columns ? 0 : tree * 1000 + i - columns + i % 2,
                                            .characterBoardTreeMstId = tree,
                                            .nodePositionX = i % columns,
                                            .nodePositionY = i / columns,
                                            .characterBoardAbilityMstId1 = 1}));
    }
    const auto ability =
        Of<CharacterBoardAbilityMstModel>({.characterBoardAbilityMstId = 1, .name = "Warm Coat", .effectType = 1});
    nodes = CharacterBoardNodeModelRepository::CreateAll(nodeList, {ability}, {});
    co_await mainView->Initialize(*this, {}, treeList, nodeList);
  }

  Ptr<CharacterBoardNodeModel> GetNodeModel(int id) const override { return nodes.at(id); }
  // Holds for indices 0 to 74 of each tree, which are its upper 15 rows.
  bool IsNodeAcquired(int id) const override { return id % 1000 < nodesOfTree / 2; }
  // Asks for the node one row up: index 79 looks at 74 and may be opened, 80 looks at 75 and may
  // not. In the first row 1000 - 5 gives 995, which counts as not acquired.
  bool IsNodePositionReleaseOk(int id) const override { return IsNodeAcquired(id - columns); }
  CharacterBoardLockState GetNodeLockState(int) const override { return CharacterBoardLockState::Opened; }
  int GetChooseAbilityMstId(int) const override { return 0; }
  int GetTabValue() const override { return 1; }
  int GetLastOpenNodeMstId(int) const override { return 0; }
  int GetRemainingNodeNum() const override { return 1; }
  std::string GetBonusText(CharacterBoardBonusType) const override { return "100"; }
  std::string GetBonusUpText(CharacterBoardBonusType) const override { return {}; }
  void PlaySound(const SoundPlayData&) override {}
  void UpdateDetailView() override {}
  void NodeReleaseEffectCallback() override {}
};
SCENE("BoardBench", BoardBench);

static double MillisecondsOfFrame() {
  const double start = Bench::SecondsWorked();
  Frame::Step(1.0 / 60);
  return (Bench::SecondsWorked() - start) * 1000;
}

static Ref<BoardBench> Open(std::vector<double>& frames) {
  SceneManager::Load("BoardBench", LoadMode::Replace);
  Frame::Step(0);
  const auto board = SceneObject::FindFirst<BoardBench>();
  const auto building = board->StartTask(board->Build());
  while (building.IsRunning()) frames.push_back(MillisecondsOfFrame());
  return board;
}

static void OpenBoard(benchmark::State& state) {
  double longest = 0;
  for (auto _ : state) {
    // The zero keeps the maximum defined even if the board is built without a single frame, as an
    // empty range has none.
    std::vector<double> frames{0};
    Open(frames);
    longest = std::max(longest, std::ranges::max(frames));
  }
  state.counters["longestFrameMilliseconds"] = longest;
}
BENCHMARK(OpenBoard)->Unit(benchmark::kMillisecond);

static void ScrollAndZoom(benchmark::State& state) {
  std::vector<double> opening, frames;
  const auto board = Open(opening);
  const auto view = SceneObject::Find("Viewport")->GetComponent<ScrollView>();
  for (auto _ : state) {
    // The number of frames so far drives the movement, which starts again every 300 frames. At
    // frame 150 the phase is 0.5, so the scale is 0.75 and the position the middle.
    const auto phase = static_cast<float>(frames.size() % 300) / 300;
    view->Content()->GetTransform().SetScale({1 - phase / 2, 1 - phase / 2});
    view->SetNormalizedPosition({phase, phase});
    frames.push_back(MillisecondsOfFrame());
  }
  std::ranges::sort(frames);
  // With 1,200 frames this is index 1188 of the sorted times, so 11 frames lie above it.
  state.counters["99of100Milliseconds"] = frames[frames.size() * 99 / 100];
}
BENCHMARK(ScrollAndZoom)->Unit(benchmark::kMillisecond)->Iterations(1200);

}  // namespace Varek::View::CharacterBoard

int main(int count, char** arguments) {
  Varek::RunWithTables(count, arguments, [] { Varek::Stage::Open(); });
}
