// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/SampleGuildParts.h"

#include "engine/core/Log.h"
#include "engine/data/Format.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::View::Guild {

namespace {

std::string Words(const char* text) { return LocalizationManager::LocalizeScript(text); }
// The error goes to the log alone; callers use this in place of writing, so what the view showed
// before stays.
void SayMissing() { Log::Error("値が存在いない"); }

// The text in "before" is written only together with a value, so a label never stands alone
// because the value is absent. An empty string still counts as a value: with the label "A:" it
// shows "A:", while nullopt changes nothing.
void Show(Text& view, const std::optional<std::string>& text, const std::string& before = {}) {
  if (text)
    view.SetText(before + *text);
  else
    SayMissing();
}

}  // namespace

void GuildHistoryList::SetGuildHistoryListView(int guildTitleNum, const std::string& eventNameValueString,
                                               DateTime eventDateTime, const std::string& eventDetailValueString) {
  // All tests come before the first SetText, so a row is either filled completely or not touched
  // at all.
  if (guildTitleNum < 0 || eventNameValueString.empty() || eventDetailValueString.empty()) return SayMissing();
  eventNameValueText->SetText(eventNameValueString);
  eventDateTimeValueText->SetText(eventDateTime.ToString("yyyy/MM/dd"));
  // The counter goes up once per mark, so 0 shows the first of the three and 2 the last. A number
  // of 3 or more matches none and hides them all.
  for (int mark = 0; const auto& view : guildTitleList) view->SetActive(mark++ == guildTitleNum);
  eventDetailValueText->SetText(eventDetailValueString);
}

// The model's name and titles go to the log only; the rows below get fixed words, and the creation
// date is the one value from the model that reaches the page.
void GuildHistoryListParts::Initialize(const GuildTitleHistoryModel& model) {
  const auto& guild = model.guildModel->GuildDataModel();
  Log::Debug("GuildHistoryListParts {}", guild.GuildName());
  for (const auto& title : model.guildTitleModelList)
    Log::Debug("GuildHistoryListParts {} {}", title.guildTitleMstModel->guildTitleMstId,
               title.guildTitleMstModel->name);
  const char* const events[] = {"イベント1号", "イベント2号", "イベント3号", "イベント4号", "イベント5号"};
  // The loop ends at the shorter of the two lists, so changing the number of wired rows or of
  // events can't read past either. Each row gets mark 0, the first one.
  for (size_t i = 0; i < guildHistoryList.size() && i < std::size(events); i++)
    guildHistoryList[i]->SetGuildHistoryListView(0, Words(events[i]), DateTime(2008, 4, 10, 6, 30),
                                                 Words("イベントの説明が入るよ"));
  SetGuildCreatedTimeView(guild.createdTime);
}

void GuildHistoryListParts::SetGuildCreatedTimeView(DateTime guildCreatedTime) {
  guildCreatedTimeValueText->SetText(guildCreatedTime.ToString("yyyy/MM/dd"));
}

void GuildTacticsDescriptionParts::OnCreate() {
  // Both buttons share one handler, which doesn't ask which of them was pressed: it goes by isEdit
  // alone.
  for (const auto& button : {guildTacticsDescriptionEditButton.Get(), guildTacticsDescriptionSettingButton.Get()})
    button->onClick.Add([this] { OnSetGuildTacticsDescriptionButton(); });
}

void GuildTacticsDescriptionParts::SetGuildTacticsDescriptionWriteUserValueText(
    const std::optional<std::string>& name) {
  // The label is localized apart from the name, so the name itself is not looked up as a text.
  Show(*writeUserValueText, name, Words("記入者:"));
}
void GuildTacticsDescriptionParts::SetGuildTacticsDescriptionLastUpdateDayValueText(
    const std::optional<std::string>& day) {
  Show(*lastUpdateDayValueText, day, Words("最終更新日:"));
}
void GuildTacticsDescriptionParts::SetGuildTacticsDescriptionPlaceholder(const std::optional<std::string>& text) {
  Show(*placeholderText, text);
}
void GuildTacticsDescriptionParts::SetGuildTacticsDescriptionText(const std::optional<std::string>& text) {
  Show(*tacticsDescriptionText, text);
}
void GuildTacticsDescriptionParts::SetGuildTacticsDescriptionCountValueText(const std::optional<std::string>& count,
                                                                            const std::optional<std::string>& max) {
  // Both halves are needed: "100" and "200" give "100/200", but a count without a maximum leaves
  // the old text and logs an error.
  if (count && max)
    countValueText->SetText(*count + "/" + *max);
  else
    SayMissing();
}

// Here isEdit holds what this press will show, not what is on screen. The first press finds false,
// shows the edit button, hides the setting button and leaves true for the next press to do the
// reverse.
void GuildTacticsDescriptionParts::OnSetGuildTacticsDescriptionButton() {
  guildTacticsDescriptionEditButton->GetObject().SetActive(!isEdit);
  guildTacticsDescriptionSettingButton->GetObject().SetActive(isEdit);
  isEdit = !isEdit;
}

// Reads back what the text view holds and logs it; nothing is stored or sent from here.
void GuildTacticsDescriptionParts::OnSetGuildTacticsDescription() const {
  Log::Debug("{}", tacticsDescriptionText->GetText());
}

}  // namespace Varek::View::Guild
