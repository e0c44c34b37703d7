/*
 * Declares the parts of the main story page and their buttons, which all report to one event
 * handler interface. A character's button sends its id, a chapter's button its area and the
 * chapter itself, and a story's button what is needed to name the story. The list view toggles the
 * chapters, so that at most one stays open, and moves the column. Opening a chapter doesn't fill
 * it: its stories have to come through SetScenarioButtonList.
 */
#pragma once
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/ScrollView.h"
#include "engine/ui/layout/LayoutGroup.h"
#include "game/event_handler/museum/MuseumEvents.h"
#include "game/model/museum/MuseumStories.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/button/BaseButton.h"

// The page on which the main story is read again.
namespace Varek::View::Museum {

using EventHandler::Museum::IMuseumMainStoryEventHander;

// Compares its own id with the selected one, so a new selection can be sent to all buttons alike.
class MuseumCharacterButton : public BaseButton<IMuseumMainStoryEventHander> {
 public:
  void SetData(int characterUniqueId, QuestMapGroupType group);
  void ActivateIconLightRoll(int selectedCharacterUniqueId) {
    SetIconLightRollActive(characterUniqueId == selectedCharacterUniqueId);
  }
  void SetIconLightRollActive(bool isActive) { iconLightRoll->GetObject().SetActive(isActive); }

 private:
  void Execute(IMuseumMainStoryEventHander& controller) override {
    controller.OnCharacterButton(characterUniqueId, &GetObject());
  }

  WIRED(Image, characterImage);
  WIRED(Image, iconLightRoll);
  PictureLoad iconLoad;
  int characterUniqueId{};
};

// SetUI adds buttons and removes none, so it is for filling the row once. A later change of
// selection goes through SetUIEffect.
class MuseumCharacterListScrollView : public Component {
 public:
  // The scroll distance is worked out from these two numbers and not measured, so they have to
  // change together with the layout of the row.
  static constexpr int museumCharacterButtonWidth = 142, maxDisplayCharacterButton = 5;

  void SetUI(const std::vector<VarekQuestAreaGroupMstModel>& characters, QuestMapGroupType group,
             int selectedCharacterUniqueId);
  // An id that isn't in the row puts out all the lights.
  void SetUIEffect(int selectedCharacterUniqueId);
  void SetAllIconLightRollActive(bool isActive);
  void SetFocusCharaIcon(int position);  // from 1

 private:
  Routine FocusOncePlaced(int position);

  WIRED_SELF(ScrollView, characterListScrollView);
  WIRED_TEMPLATE(MuseumCharacterButton, museumCharacterButtonPrefab);
  std::vector<Ref<MuseumCharacterButton>> museumCharacterButtonList;
};

// Keeps a copy of its story, so a click doesn't depend on the vector from which the list was
// filled.
class MuseumMainStoryScenarioButton : public BaseButton<IMuseumMainStoryEventHander> {
 public:
  // Grey and without an effect for a story that the player hasn't reached.
  void SetData(const MuseumStories::Story& shown, int listIndex);

 private:
  void Execute(IMuseumMainStoryEventHander& controller) override {
    // The place in the shown list, counted from 0, is sent apart from the story's own storyIndex.
    controller.OnMuseumMainStoryScenarioButton(scenarioButtonListIndex, story.storyIndex, story.questStageMstId,
                                               story.type);
  }

  int scenarioButtonListIndex{};
  MuseumStories::Story story;
};

class MuseumMainStoryListParts;

// Execute is defined in the source file because it looks up MuseumMainStoryListParts, which is
// still incomplete here.
class MuseumMainStoryListButton : public BaseButton<IMuseumMainStoryEventHander> {
 public:
  void SetQuestAreaMstId(int id) { questAreaMstId = id; }
  int GetQuestAreaMstId() const { return questAreaMstId; }

 private:
  void Execute(IMuseumMainStoryEventHander& controller) override;

  // The only place where a chapter's id is kept; 0 stands for a chapter that isn't open to the
  // player.
  int questAreaMstId{};
};

// A chapter, and below it the list of its stories once it is open.
class MuseumMainStoryListParts : public Component {
 public:
  void SetData(int questAreaMstId, bool isOpen);
  int QuestAreaMstId() const { return museumMainStoryListButton->GetQuestAreaMstId(); }

  // Replaces the whole list. The selected story has to be null, for none, or point to an element
  // of the given vector.
  void SetScenarioButtonList(const std::vector<MuseumStories::Story>& stories, const MuseumStories::Story* selected);
  // Removes the copies but leaves the list shown or hidden as it was.
  void SetDeleteAllMainStoryScenarioButton();

  // The active state of the list is the only record of whether the chapter is unfolded, so there
  // is no flag to keep in step.
  bool IsListShown() const { return scenarioButtonListScrollView->GetObject().IsActive(); }
  void ShowList(bool isShown);

 private:
  // The one that the player has just read stands out, and comes into view.
  class ScenarioButtonList : public Component {
   public:
    WIRED_SELF(ScrollView, scrollView);
    WIRED_TEMPLATE(MuseumMainStoryScenarioButton, scenarioButtonPrefab);
    WIRED_TEMPLATE(MuseumMainStoryScenarioButton, selectedScenarioButtonPrefab);
  };

  WIRED(MuseumMainStoryListButton, museumMainStoryListButton);
  WIRED_AS(ScenarioButtonList, scenarioButtonListScrollView, "scenarioButtonListScrollView");
  // The copies made for the present filling, held so that they can be destroyed before the next
  // one.
  std::vector<Ref<MuseumMainStoryScenarioButton>> scenarioButtons;
};

// A character's name and chapters. An open chapter moves up into the place of the name.
class MuseumMainStoryListView : public Component {
 public:
  // Chapters missing from openQuestAreaMstIds are still shown, but their buttons can't be pressed.
  void SetMuseumMainStoryListView(const std::vector<int>& questAreaMstIds, const std::vector<int>& openQuestAreaMstIds,
                                  int selectedCharacterUniqueId, bool isQuestSelection);
  // Empty when no open chapter has this id, so check the result before using it.
  Ref<MuseumMainStoryListParts> GetPreviousSelectedMuseumMainStoryListParts(int questAreaMstId) const;
  void SetScenarioButtonListScrollView(Ref<MuseumMainStoryListParts> parts);  // opens that chapter, or closes it
  void SetCloseMuseumMainStoryListView();
  void SetDeleteAllMainStoryScenarioButton();

  // Of the name and the chapters.
  void Fade(float toAlpha, double seconds, bool withTitle = true);
  SceneObject& ChapterList() const { return museumMainStoryChapterListTransform->GetObject(); }

 private:
  class ChapterColumn : public Component {
   public:
    WIRED_SELF(CanvasGroup, museumMainStoryListViewCanvasGroup);
    WIRED_SELF(VerticalLayout, layout);
    WIRED_LIST(MuseumMainStoryListParts, museumMainStoryListPartsList, 8);
  };

  // The name starts invisible. A fade with the title brings it in, and so does a MoveTo that ends
  // at height 0.
  void OnCreate() override { museumMainStoryListTitlePartsText->SetAlpha(0); }
  static std::string TitleOf(int characterUniqueId, bool isQuestSelection);
  auto& Chapters() const { return museumMainStoryChapterListTransform->museumMainStoryListPartsList; }
  // An empty reference brings the column back to its start.
  Routine MoveTo(Ref<MuseumMainStoryListParts> parts);

  WIRED(Text, museumMainStoryListTitlePartsText);
  WIRED(ChapterColumn, museumMainStoryChapterListTransform);
};

}  // namespace Varek::View::Museum

namespace Varek {
using View::Museum::MuseumCharacterListScrollView;
using View::Museum::MuseumMainStoryListParts;
using View::Museum::MuseumMainStoryListView;
}  // namespace Varek
