/*
 * Puts the real board view on screen through a small controller of its own, so a test can place
 * the party on a space without any progress on a server. One index decides everything the board
 * shows: which spaces are won, new or closed, who stands in the party and how far the map scrolls.
 * The controller loads the map's config, passes its parts to the view, plays the space's scene if
 * asked and then shows the buttons. The tests start this screen by its registered name, let time
 * pass in steps and take pictures on the way.
 */
#include "common/manager/sound/SoundManager.h"
#include "game/asset_bundle/quest_out_battle/QuestOutBattleAssetLoader.h"
#include "game/controller/common/BaseController.h"
#include "game/view/quest_event_map/board/QuestEventMap2DView.h"
#include "tests/play/PlayFixture.h"

namespace Play {

namespace {

using namespace View::QuestEventMap;

// Shows a board of the sample game as if the player had come to one of its spaces.
class BoardScreen : public BaseController, public IQuestEventMap2DSelectStageEventHandler {
 public:
  struct InitialData {
    std::string path;
    // Counts from 0 and also stands for the progress: the spaces before it are won, those behind
    // it are closed.
    int currentSpace{};
    bool playsItsScene{};
  };
  void Initialize(const BaseInitialData& data) override { initial = *data.As<InitialData>(); }
  void OnStart() override { StartTask(Show()); }
  // A space up to the current one answers as playable, one further on with the owl's words. With
  // currentSpace 3, index 3 is playable and index 4 is closed.
  void OnClick(int index) override {
    view->PlayEventsImmediately(
        index <= initial.currentSpace
            ? config->GenerateClickPlayableSpaceEventCommandSequence(index)
            : config->GenerateClickClosedSpaceEventCommandSequence(index, "Not yet, says the owl."));
  }

 private:
  Routine Show() {
    // The config is a source of data and prefabs for the view. Its parent is switched off before
    // the config is created, so its own objects don't show up beside the board.
    const auto cupboard = SceneObject::Create("cupboard", &GetObject());
    cupboard->SetActive(false);
    config = Prefabs::Instantiate<MapConfig>(initial.path, cupboard.Get());
    // Picks the area by the digits in the path: mapconfig_62_asset gives 62, a path without "62"
    // gives 61.
    const bool isHard = initial.path.find("62") != std::string::npos;
    const auto area = VarekQuestAreaMstModelRepository::GetByQuestAreaMstId(isHard ? 62 : 61);
    view->SetBackgroundImage(co_await QuestOutBattleAssetLoader::LoadAreaTitleSprite(area));
    Build();
    if (initial.playsItsScene) {
      // The scene ends before the buttons and particles appear, because PlayEvents is awaited
      // here.
      view->ReadyForEvents(config->GenerateSpaceEventCommandSequence(initial.currentSpace));
      co_await view->PlayEvents();
    }
    view->ShowUIAndParticlesOnMap();
  }

  void Build() {
    const int count = config->GetSpaceCount(), current = initial.currentSpace;
    std::vector<int> open, cleared;
    std::vector<MapStageInfoView::SetupArgument> panels;
    std::vector<Ref<Particles>> particles;
    view->SetupMapGraph(*config);
    // With current 3, spaces 0 and 1 are Complete, 2 is Cleared, 3 is New and the rest are Closed.
    // With current 0 nothing is won and space 0 is New.
    for (int i = 0; i < count; i++) {
      const auto status = i < current - 1 ? SpaceStatus::Complete
                          : i < current   ? SpaceStatus::Cleared
                          : i == current  ? SpaceStatus::New
                                          : SpaceStatus::Closed;
      view->SetupSpace(i, status);
      // The current space is open but not cleared: with current 3, open holds 0 to 3 and cleared 0
      // to 2. The party and the scroll limit go by open, the installations by cleared.
      if (i <= current) open.push_back(i);
      if (i < current) cleared.push_back(i);
      // Closed spaces get a panel and a particle too, so that position i in both lists belongs to
      // space i.
      panels.push_back({.isPlayable = i <= current, .questName = "The Cardboard Sea", .ap = 6});
      particles.push_back(config->GetSpaceStatusParticle(i, status));
    }
    view->SetupParty(config->GetCharacterPrefabListAt(open), config->GetPartyFormation(), current);
    view->SetupScroll(config->GetBackgroundImageSize(), config->GetScrollLimit(open));
    view->SetupControlPoints(config->GetControlPoints());
    view->SetupDecorations(config->GetDecorationParticleArray());
    view->SetupMessageBox(config->GetMessageBoxes());
    view->SetupSpaceStatusParticles(particles);
    view->SetupRenderSettings(config->GenerateRenderSettingsCommandSequence(current));
    std::vector<QuestEventMap2DView::InstallationSetupInfo> installations;
    for (int i = 0; i < config->GetInstallationCount(); i++)
      installations.push_back({config->GetInstallation(i), config->IsInstallationValid(i, current, cleared),
                               config->GetInstallationPosition(i)});
    view->SetupInstallation(installations);
    view->SetupSpaceUI(config->GetStageInfoViewPrefab(), panels);
    view->SetupIndicatorParticle(current, config->GetSpaceIndicatorParticle(current));
    view->SetScrollPositionToSpaceAt(current);
    view->SetupEndAndShow();
  }

  WIRED(QuestEventMap2DView, view);
  // Kept after Show has ended, because OnClick asks it for the answer to each tap.
  Ref<MapConfig> config;
  InitialData initial;
};
SCENE("EventBoardTest", BoardScreen);

constexpr const char* normal = "eventmap2d/31/mapconfig_61_asset";
constexpr const char* hard = "eventmap2d/31/mapconfig_62_asset";

}  // namespace

struct EventBoardWalk : PlayFixture {};

TEST_F(EventBoardWalk, TheOwlGreetsThePartyWhichWalksOn) {
  Start("EventBoardTest", BoardScreen::InitialData{normal, 0, true});
  SeeWords("Mind the footlights");
  Pass(0.5);
  // The tap ends the talk. The pictures follow about 1, 2 and 5 seconds later, so these pauses
  // have to fit the length of the walk.
  Tap("backgroundImage");
  Pass(1);
  Shot("the way grows");
  Pass(1);
  Shot("walking");
  Pass(3);
  Shot("there");
}

TEST_F(EventBoardWalk, AClosedSpaceSaysWhy) {
  Start("EventBoardTest", BoardScreen::InitialData{normal, 3});
  Pass(2);
  // The party stands on space 3, so 4 is the first closed one.
  TapAndGoOn("spacesParent#4/button");
  Pass(1);
  Shot("the answer");
  SeeWords("Not yet, says the owl.");
}

TEST_F(EventBoardWalk, TheLateBoardIsDark) {
  Start("EventBoardTest", BoardScreen::InitialData{hard, 2});
  Pass(2);
  Shot("by night");
  // The name proves that the path led to area 62 and that its picture arrived.
  EXPECT_EQ(ObjectAt("backgroundImage")->GetComponent<Image>()->Sprite()->name,
            "QuestAreaBackgroundpaper_theatre_night");
}

}  // namespace Play
