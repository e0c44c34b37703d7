#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/event_handler/museum/MuseumEvents.h"
#include "game/view/common/button/TransitionButtons.h"

namespace Varek::Model::QuestOutBattle {
struct QuestLibraryModel;
}

namespace Varek::View::Museum {

using namespace EventHandler::Museum;

// A button of one of the museum's menus, which tells the screen what it leads to.
template <class Handler, class T, void (Handler::*Operation)(T)>
class MuseumMenuButton : public BaseButton<Handler> {
 public:
  using Type = T;

 private:
  void Execute(Handler& controller) override { (controller.*Operation)(type); }

  AUTHORED(Type, type, Type{});
};

class MuseumTopButton
    : public MuseumMenuButton<IMuseumTopEventHandler, MuseumTopType, &IMuseumTopEventHandler::OnMuseumTopButton> {};
class MuseumLibraryMenuButton : public MuseumMenuButton<IMuseumLibraryMenuEventHandler, MuseumLibraryMenuType,
                                                        &IMuseumLibraryMenuEventHandler::OnMuseumLibraryMenuButton> {};
class MuseumGvgMenuButton : public MuseumMenuButton<IMuseumGvgMenuEventHandler, MuseumGvgMenuType,
                                                    &IMuseumGvgMenuEventHandler::OnMuseumGvgMenuButton> {};

// The strip at the top of the museum's pages.
class MuseumPageSubjectView : public Component {
 public:
  void SetUI(const std::string& title) { titleText->SetText(title); }

 private:
  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
};

class MuseumTopMenuView : public Component {
 public:
  void SetUI();

 private:
  WIRED(MuseumTopButton, mainStoryButton);
  WIRED(MuseumTopButton, movieButton);
  WIRED(MuseumTopButton, colosseumButton);
};

// An arc to read again, or a cover that says which arc has to be opened first.
class MuseumLibraryMenuParts : public Component {
 public:
  void Show(bool isOpen, const std::string& name, const std::string& coverText);

 private:
  WIRED(MuseumLibraryMenuButton, questButton);
  WIRED(SceneObject, questGreyOutBackGroundImageObj);
  WIRED(Text, questGreyOutBackGroundText);
};

class MuseumLibraryMenuListView : public Component {
 public:
  void Initialize(const Model::QuestOutBattle::QuestLibraryModel& library);
  // What covers an arc, when this one before it is open or not.
  static std::string SetGreyOutBackGroundText(bool isOpen, QuestMapGroupType type);

 private:
  WIRED_LIST(MuseumLibraryMenuParts, museumLibraryMenuPartsList, 5);  // by arc
};

}  // namespace Varek::View::Museum

namespace Varek {
using View::Museum::MuseumLibraryMenuListView;
using View::Museum::MuseumPageSubjectView;
using View::Museum::MuseumTopMenuView;
}  // namespace Varek
