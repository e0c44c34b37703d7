/*
 * Fills the page of the main story: a row of characters, the chapters of the chosen one and the
 * stories of a chapter. The chapters are fixed views that are switched on and off, while
 * characters and stories are copies of templates. A chapter's id is kept in its button, where
 * later searches find it. Icons and moves of the lists finish after the call that began them, so
 * callers can't count on them at once.
 */
#include "game/view/museum/MuseumMainStory.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/motion/Tween.h"
#include "game/config/ConfigModels.h"
#include "game/config/ConfigRepository.h"
#include "game/global/ContentsBlocker.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"
#include "game/model/character/CharacterMstModel.h"
#include "game/view/common/Copies.h"

namespace Varek::View::Museum {

// --- The row of characters

void MuseumCharacterButton::SetData(int id, QuestMapGroupType group) {
  characterUniqueId = id;
  const auto icon = ConfigRepository::Get<Config::QuestAreaWindowTextConfigModel>().GetIcon(id, group);
  // The id is stored by now, so a button without an icon still reports its character and takes
  // part in the selection.
  if (icon.iconAssetName.empty() || icon.iconResourceName.empty()) return;
  iconLoad.Start(this, VarekAssetLoader::LoadSpriteFromAssetBundle(icon.iconAssetName, icon.iconResourceName),
                 [this](const SpritePtr& sprite) {
                   // A load without a sprite leaves the picture as it is, but the image is
                   // switched on all the same.
                   if (sprite) characterImage->SetSprite(sprite);
                   characterImage->GetObject().SetActive(true);
                 });
}

void MuseumCharacterListScrollView::SetUI(const std::vector<VarekQuestAreaGroupMstModel>& characters,
                                          QuestMapGroupType group, int selectedCharacterUniqueId) {
  for (const auto& place : characters) {
    const int id = place->characterUniqueId;
    museumCharacterButtonList.push_back(
        AddCopy<MuseumCharacterButton>(museumCharacterButtonPrefab, characterListScrollView->Content().Get()));
    museumCharacterButtonList.back()->SetData(id, group);
    // After push_back the size is the button's place counted from 1, which is what
    // SetFocusCharaIcon expects.
    if (id == selectedCharacterUniqueId) StartTask(FocusOncePlaced(static_cast<int>(museumCharacterButtonList.size())));
  }
  // Comes after the loop, because it compares the selected id with the one that each button has
  // stored.
  SetUIEffect(selectedCharacterUniqueId);
}

// Before, the row has no width and would spring back.
Routine MuseumCharacterListScrollView::FocusOncePlaced(int position) {
  co_await EndOfFrame();
  SetFocusCharaIcon(position);
}

void MuseumCharacterListScrollView::SetUIEffect(int selectedCharacterUniqueId) {
  for (const auto& button : museumCharacterButtonList) button->ActivateIconLightRoll(selectedCharacterUniqueId);
}

void MuseumCharacterListScrollView::SetAllIconLightRollActive(bool isActive) {
  for (const auto& button : museumCharacterButtonList) button->SetIconLightRollActive(isActive);
}

void MuseumCharacterListScrollView::SetFocusCharaIcon(int position) {
  if (position <= maxDisplayCharacterButton) return;
  Transform& content = characterListScrollView->Content()->GetTransform();
  // Position 7 moves the content (7 - 5) * 142 = 284 to the left. The move starts from the present
  // place, so a second call would add to it.
  const float way = static_cast<float>((position - maxDisplayCharacterButton) * museumCharacterButtonWidth);
  content.SetAnchoredPosition(content.AnchoredPosition() - Vector2{way, 0});
}

// --- A chapter and its stories

void MuseumMainStoryScenarioButton::SetData(const MuseumStories::Story& shown, int listIndex) {
  story = shown;
  scenarioButtonListIndex = listIndex;
  SetLabel(story.name);
  SetInteractable(story.isReached);
}

void MuseumMainStoryListButton::Execute(IMuseumMainStoryEventHander& controller) {
  // The chapter goes along with the id, so the handler can fill it and open its list without a
  // search.
  controller.OnMuseumMainStoryListButton(questAreaMstId, GetComponentInParent<MuseumMainStoryListParts>());
}

void MuseumMainStoryListParts::SetData(int questAreaMstId, bool isOpen) {
  // A closed chapter gets 0 in place of its id, so that a later search by id passes over it.
  museumMainStoryListButton->SetQuestAreaMstId(isOpen ? questAreaMstId : 0);
  museumMainStoryListButton->SetInteractable(isOpen);
}

void MuseumMainStoryListParts::SetScenarioButtonList(const std::vector<MuseumStories::Story>& stories,
                                                     const MuseumStories::Story* selected) {
  const auto& list = *scenarioButtonListScrollView;
  // Without this the new stories would be added below those of the last filling.
  SetDeleteAllMainStoryScenarioButton();
  SceneObject& content = *list.scrollView->Content();
  for (size_t i = 0; i < stories.size(); i++) {
    // Compares addresses, not contents: an equal story from another vector would match nothing,
    // and the plain template would be used throughout.
    const bool isSelected = &stories[i] == selected;
    const auto& original = isSelected ? list.selectedScenarioButtonPrefab : list.scenarioButtonPrefab;
    scenarioButtons.push_back(AddCopy<MuseumMainStoryScenarioButton>(original, &content));
    scenarioButtons.back()->SetData(stories[i], static_cast<int>(i));
    const float height = original->GetObject().GetTransform().Size().y;
    // With a height of 80, the story at index 3 puts the content at y 240, past the three rows
    // before it. The height is read from the selected template and counted for those rows too.
    if (isSelected) content.GetTransform().SetAnchoredPosition({0, height * static_cast<float>(i)});
  }
}

void MuseumMainStoryListParts::SetDeleteAllMainStoryScenarioButton() {
  DestroyCopies(scenarioButtons);
  // Otherwise the next filling would start at the old scroll position, as only a selected story
  // sets a new one.
  scenarioButtonListScrollView->scrollView->Content()->GetTransform().SetAnchoredPosition({});
}

void MuseumMainStoryListParts::ShowList(bool isShown) { scenarioButtonListScrollView->GetObject().SetActive(isShown); }

// --- All chapters

void MuseumMainStoryListView::SetMuseumMainStoryListView(const std::vector<int>& questAreaMstIds,
                                                         const std::vector<int>& openQuestAreaMstIds,
                                                         int selectedCharacterUniqueId, bool isQuestSelection) {
  museumMainStoryListTitlePartsText->SetText(TitleOf(selectedCharacterUniqueId, isQuestSelection));
  // Runs over the fixed views and not over the ids: with 6 ids the last two of the 8 views are
  // hidden.
  for (size_t i = 0; i < Chapters().size(); i++) {
    const bool isThere = i < questAreaMstIds.size();
    Chapters()[i]->GetObject().SetActive(isThere);
    if (isThere)
      Chapters()[i]->SetData(questAreaMstIds[i], std::ranges::count(openQuestAreaMstIds, questAreaMstIds[i]) > 0);
  }
  constexpr size_t chaptersWithEnding = 6;
  constexpr float closeSpacing = 3;
  // Both conditions have to hold; in other cases the spacing isn't touched.
  if (questAreaMstIds.size() == chaptersWithEnding &&
      ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockAddEnding))
    museumMainStoryChapterListTransform->layout->SetSpacing(closeSpacing);
}

// In the last arc some tell their story in pairs.
std::string MuseumMainStoryListView::TitleOf(int characterUniqueId, bool isQuestSelection) {
  const auto nameOf = CharacterMstModelRepository::GetByCharacterUniqueId;
  constexpr std::pair<int, int> pairs[] = {{15, 20}, {35, 22}};
  // Either one of a pair leads to the same title, with the first name in front: 20 gives the name
  // of 15, "&" and the name of 20. Outside the quest selection each goes by its own name.
  for (const auto& [first, second] : pairs)
    if (isQuestSelection && (characterUniqueId == first || characterUniqueId == second))
      return nameOf(first) + "&" + nameOf(second);
  const std::string name = nameOf(characterUniqueId);
  if (name.empty()) Log::Warning("該当するCharacterUniqueIdの画像がありません");
  return name;
}

Ref<MuseumMainStoryListParts> MuseumMainStoryListView::GetPreviousSelectedMuseumMainStoryListParts(
    int questAreaMstId) const {
  const auto found = std::ranges::find_if(
      Chapters(), [&](const auto& chapter) { return chapter->QuestAreaMstId() == questAreaMstId; });
  // Closed chapters hold 0, so a search for 0 would hit the first of them. The test for a positive
  // id gives an empty reference instead.
  return questAreaMstId > 0 && found != Chapters().end() ? *found : Ref<MuseumMainStoryListParts>();
}

void MuseumMainStoryListView::SetScenarioButtonListScrollView(Ref<MuseumMainStoryListParts> parts) {
  // Read before the loop, which changes the very state that is asked for. A call with the open
  // chapter therefore closes it, and the other chapters are closed in both cases.
  const bool opens = !parts->IsListShown();
  for (const auto& chapter : Chapters()) chapter->ShowList(opens && chapter == parts);
  StartTask(MoveTo(opens ? parts : nullptr));
}

Routine MuseumMainStoryListView::MoveTo(Ref<MuseumMainStoryListParts> parts) {
  constexpr double untilPlaced = 0.2;
  // Showing or hiding a list shifts the rows below it, so their places are read only after this
  // wait.
  co_await UnscaledSeconds(untilPlaced);
  float height = 0;
  if (parts) {
    const Transform& row = parts->GetObject().GetTransform();
    // The distance from the top edge of the column to that of the row. With the column's top at 0,
    // a row at -300 that reaches 50 above its origin gives 0 + 300 - 50 = 250.
    height = ChapterList().GetTransform().LocalRect().Max().y - row.LocalPosition().y - row.LocalRect().Max().y;
  }
  ChapterList().GetTransform().SetAnchoredPosition({0, height});
  // A chapter that is already at the top gives 0 and leaves the name visible, just as closing
  // does.
  museumMainStoryListTitlePartsText->SetAlpha(height > 0 ? 0 : 1);
}

void MuseumMainStoryListView::SetCloseMuseumMainStoryListView() {
  // Hides the lists only; the column isn't moved back, as it is when
  // SetScenarioButtonListScrollView closes a chapter.
  for (const auto& chapter : Chapters()) chapter->ShowList(false);
}

void MuseumMainStoryListView::SetDeleteAllMainStoryScenarioButton() {
  for (const auto& chapter : Chapters()) chapter->SetDeleteAllMainStoryScenarioButton();
}

void MuseumMainStoryListView::Fade(float toAlpha, double seconds, bool withTitle) {
  // One canvas group fades all chapters together. The name isn't part of it and needs a tween of
  // its own.
  Tween::Fade(museumMainStoryChapterListTransform->museumMainStoryListViewCanvasGroup, toAlpha, seconds);
  if (withTitle) Tween::Fade(museumMainStoryListTitlePartsText, toAlpha, seconds);
}

}  // namespace Varek::View::Museum
