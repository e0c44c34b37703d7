// The museum's menus. Each leads back to the one before it, whichever way the player has come.
#include "game/controller/museum/MuseumScreen.h"
#include "game/data/museum/MuseumQuestMapGroupTypeValue.h"
#include "game/event_handler/museum/MuseumMainStoryInitialData.h"
#include "game/model/quest_out_battle/area/QuestLibraryModel.h"

namespace Varek::Controller::Museum {

using namespace EventHandler::Museum;

class MuseumTopController : public MuseumScreen, public IMuseumTopEventHandler {
 public:
  void OnMuseumTopButton(MuseumTopType type) override;
  void OnTransitionSceneBackStart() override { OnTransitionSceneStart(SceneType::MainMenu); }

 private:
  RoutineOf<bool> Load() override {
    museumTopMenuView->SetUI();
    // Nothing has to be fetched, so the answer is true at once and Open goes straight on to the
    // music and the transition.
    co_return true;
  }

  WIRED(MuseumTopMenuView, museumTopMenuView);
};
SCENE("MuseumTop", MuseumTopController);

// The cases that lead somewhere return; a tap on EventStory or Bgm reaches the break and leaves
// the player where they are.
void MuseumTopController::OnMuseumTopButton(MuseumTopType type) {
  switch (type) {
    case MuseumTopType::MainStory: return OnTransitionSceneStart(SceneType::MuseumLibraryMenu);
    case MuseumTopType::Movie: return OnTransitionSceneStart(SceneType::MuseumMovie);
    case MuseumTopType::Colosseum: return OnTransitionSceneStart(SceneType::MuseumGvgMenu);
    case MuseumTopType::EventStory:
    case MuseumTopType::Bgm: break;
  }
}

class MuseumLibraryMenuController : public MuseumScreen, public IMuseumLibraryMenuEventHandler {
 public:
  void OnMuseumLibraryMenuButton(MuseumLibraryMenuType type) override;
  void OnTransitionSceneBackStart() override { OnTransitionSceneStart(SceneType::MuseumTop); }

 private:
  RoutineOf<bool> Load() override;

  WIRED(MuseumLibraryMenuListView, museumLibraryMenuListView);
};
SCENE("MuseumLibraryMenu", MuseumLibraryMenuController);

// ShowErrorsAndLeave handles a failed call, and the result is then empty. False keeps Open from
// going on with an empty list; the popup's OK calls OnTransitionSceneBackStart, which here goes to
// MuseumTop.
RoutineOf<bool> MuseumLibraryMenuController::Load() {
  using namespace Model::QuestOutBattle;
  const auto maps = co_await QuestMapDataModelRepository::GetModelList(ShowErrorsAndLeave());
  if (!maps) co_return false;
  museumLibraryMenuListView->Initialize({QuestMapModelFactory::CreateList(*maps, QuestMapGroupType::None)});
  co_return true;
}

void MuseumLibraryMenuController::OnMuseumLibraryMenuButton(MuseumLibraryMenuType type) {
  // The group's numbers run one above the button's: a button of value 0 stands for group 1, one of
  // value 2 for group 3. The cast checks nothing, so a new value in either enum must keep that
  // distance.
  const auto group = static_cast<QuestMapGroupType>(static_cast<int>(type) + 1);
  // The group goes out twice, as a stored value and as the next screen's initial data, and both
  // must name the same one.
  StoredValueBase::SetValue(MuseumQuestMapGroupTypeValue{.museumMainStoryQuestMapGroupType = group});
  OnTransitionSceneStart(std::string(NameOf(SceneType::MuseumMainStory)),
                         MuseumMainStoryInitialData{.questMapGroupType = group});
}

class MuseumGvgMenuController : public MuseumScreen, public IMuseumGvgMenuEventHandler {
 public:
  // Anything but Replay opens the highlights, so a third type would land there too.
  void OnMuseumGvgMenuButton(MuseumGvgMenuType type) override {
    OnTransitionSceneStart(type == MuseumGvgMenuType::Replay ? SceneType::MuseumGvgReplay
                                                             : SceneType::MuseumGvgHighlight);
  }
  void OnTransitionSceneBackStart() override { OnTransitionSceneStart(SceneType::MuseumTop); }

 private:
  RoutineOf<bool> Load() override { co_return true; }

  WIRED(View::Museum::MuseumGvgMenuButton, replayButton);
};
SCENE("MuseumGvgMenu", MuseumGvgMenuController);

}  // namespace Varek::Controller::Museum
