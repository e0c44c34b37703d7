/*
 * Fills the log, the settings and the popup for features the novel lacks. The log measures a
 * page's text when it is added and keeps page and height together, and the list asks for both once
 * the window is shown. The settings rows set themselves to starting values and then follow the
 * player's input in their looks alone. The popup takes its message from the error it is given.
 */
#include "game/view/novel/NovelWindows.h"

#include "engine/core/scene/SceneManager.h"
#include "engine/data/Text.h"
#include "engine/ui/Text.h"
#include "engine/ui/TextEffects.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/global/language/TextKey.h"

namespace Varek::View::Novel {

PREFAB("Popup/Novel/NovelDummyPopup", NovelDummyPopupView);

namespace {

constexpr TextKey logTitle{19317};
constexpr float logGap = 28;

}  // namespace

// Shared by SetData and the measuring, so the height in the list belongs to exactly the text that
// is shown.
std::string NovelLogTextView::GetLogText(const NovelStoryMstModel& page) {
  return Format("【{0}】\n{1}", page->nameText, LocalizationManager::ReplaceLinebreaker(page->storyText));
}

void NovelLogTextView::SetData(const NovelStoryMstModel& page) {
  logText->SetText(GetLogText(page));
  voicePlayButton->SetData(page);
  // Set both ways, so a cell that showed a page without a voice gets its button back for one that
  // has a voice.
  voicePlayButton->GetObject().SetActive(!page->voiceQueueName.empty());
}

float NovelLogTextView::GetLogTextPreferredHeight(const NovelStoryMstModel& page) {
  logText->SetText(GetLogText(page));
  return logText->PreferredHeight();
}

void NovelLogWindowView::AddLog(const NovelStoryMstModel& page) {
  // Measuring here spares the list from laying out the text of all pages on opening. The list
  // isn't reloaded, so a page added while the log is open waits for the next SetVisible(true).
  entries.push_back({page, cellTemplate->GetLogTextPreferredHeight(page)});
}

void NovelLogWindowView::SetVisible(bool isVisible) {
  GetObject().SetActive(isVisible);
  if (!isVisible) return;
  titleText->SetText(ToUpper(logTitle()));
  scroller->SetSpacing(logGap);
  scroller->SetSource(this);
  // New pages are pushed to the back of the entries, so the list has to open at its end.
  scroller->Reload(1);
}

Ref<SceneObject> NovelLogWindowView::CellAt(ListView& list, int index) {
  const auto cell = list.TakeCell<NovelLogTextView>(cellTemplate);
  cell->SetData(entries[static_cast<size_t>(index)].page);
  return &cell->GetObject();
}

void NovelConfigSoundPartsView::Init() {
  // Clearing first keeps a second Init from adding the listener twice, and lets the value be set
  // without calling it. That is why the text is updated by hand below.
  slider->onValueChanged.Clear();
  slider->SetValue(0.5f);
  slider->onValueChanged.Add({this, &NovelConfigSoundPartsView::UpdateValueText});
  UpdateValueText(slider->Value());
}

void NovelConfigSoundPartsView::UpdateValueText(float value) {
  // The cast cuts off the fraction: 0.5 gives 50% and 0.678 gives 67%.
  valueText->SetText(Format("{0}%", static_cast<int>(value * 100)));
}

void NovelConfigTextButton::Init(int index, Callback<int> callback) {
  onClick.Clear();
  onClick.Add([index, callback] { callback(index); });
  SetButtonSelected(false);
}

void NovelConfigTextButton::SetButtonSelected(bool value) {
  isSelected = value;
  ShowAs(isSelected);
  // The outline is set here and not in ShowAs, so it follows the selection and not a mere press.
  GetComponentInChildren<Text>(true)->GetObject().NeedComponent<Outline>()->SetEnabled(isSelected);
}

void NovelConfigTextButton::OnPointerDown(const Pointer& pointer) {
  Button::OnPointerDown(pointer);
  ShowAs(true);
}

void NovelConfigTextButton::OnPointerUp(const Pointer& pointer) {
  Button::OnPointerUp(pointer);
  // Falls back to the stored state, so a press that ends without a click leaves no button looking
  // selected by mistake.
  ShowAs(isSelected);
}

void NovelConfigTextButton::ShowAs(bool looksSelected) {
  GetComponent<Image>()->SetSprite(SpriteSource::Find(looksSelected ? buttonSelectSprite : buttonNotSelectSprite));
  GetComponentInChildren<Text>(true)->SetColor(looksSelected ? textSelectColor : textNotSelectColor);
}

void NovelConfigTextPartsView::Init() {
  for (int index = 0; const auto& button : buttons)
    button->Init(index++, {this, &NovelConfigTextPartsView::SetSelectButtonIndex});
  SetSelectButtonIndex(0);
}

void NovelConfigTextPartsView::SetSelectButtonIndex(int index) {
  // Setting all the buttons clears the old choice too. An index outside the row would leave none
  // selected.
  for (int place = 0; const auto& button : buttons) button->SetButtonSelected(place++ == index);
}

void NovelConfigWindowView::Init() {
  for (const auto& row : soundPartsViews) row->Init();
  for (const auto& row : textPartsViews) row->Init();
}

bool NovelDummyPopupView::SetData(const BaseInitialData& data) {
  const auto* shown = data.As<InitData>();
  // Data of another type is refused before anything in the popup is changed.
  if (!shown) return false;
  // The error's number is the index of its message; one beyond the array leaves the text as it is.
  if (const auto index = static_cast<size_t>(shown->error); index < std::size(NovelDefine::errorMessageArray))
    errorMessage->SetText(LocalizationManager::Localize(NovelDefine::errorMessageArray[index]));
  okBtn->SetAction(shown->buttonAction);
  closeBtn->SetAction(shown->buttonAction);
  // The back key goes through the close button, so both take the same way out.
  androidBackKeyAction = [this] { closeBtn->OnPointerClick({}); };
  return true;
}

}  // namespace Varek::View::Novel
