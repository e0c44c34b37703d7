// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/SampleGuildSearchParts.h"

#include "engine/core/scene/SceneManager.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/common/Copies.h"

namespace Varek::View::Guild {

PREFAB("Prefab/Varek/CommonPopup/GuildCreatingResultPopupParts", GuildCreatingResultPopupParts);
PREFAB("Prefab/Varek/CommonPopup/GuildJoinConfirmPopupParts", GuildJoinConfirmPopupParts);
PREFAB("Prefab/Varek/CommonPopup/GuildJoinResultPopupParts", GuildJoinResultPopupParts);
PREFAB("Prefab/Varek/CommonPopup/GuildNameSerchPopupParts", GuildNameSerchPopupParts);
PREFAB("Prefab/Varek/CommonPopup/ConditionsSerchPopupParts", ConditionsSerchPopupParts);

static std::string Sample() { return LocalizationManager::LocalizeScript("ほげほげ"); }

// Cards are added to those of earlier calls, not put in their place: 5 and then 3 make eight. A
// count of 0 or less adds none.
void RecommendedGuildContentGroup::SetrecommendedGuildSelect(int count) {
  for (int i = 0; i < count; i++)
    recommendedGuildList.push_back(AddCopy(recommendedGuildParts, setRecommendedGuildInstance.Get()));
}

// These three popups write their sample in OnStart, so a text that was set before then is
// replaced.
void GuildCreatingResultPopupParts::OnStart() { SetGuildCreatingResultValueText(Sample()); }
void GuildJoinConfirmPopupParts::OnStart() { SetGuildJoinConfirm(Sample(), true); }
void GuildJoinResultPopupParts::OnStart() { SetGuildJoinResult(Sample()); }

void GuildJoinConfirmPopupParts::SetGuildJoinConfirm(const std::optional<std::string>& guildName, bool isJoin) {
  ShowValue(*guildJoinConfirmValueText, guildName);
  // Without a name the buttons keep their state, since isJoin says nothing useful about an unknown
  // guild.
  if (!guildName) return;
  guildJoinButton->GetObject().SetActive(isJoin);
  guildJoinRequestButton->GetObject().SetActive(!isJoin);
}

void GuildNameSerchPopupParts::OnSetGuildNameSerchValueText() const {
  const std::string& text = guildNameSerchText->GetText();
  if (text.empty())
    Log::Error("空です");
  else
    Log::Debug("{}", text);
}

void ConditionsSerchPopupParts::OnCreate() {
  // The numbers start again at 1 in each list. Every handler keeps its own copy of its number; a
  // reference would leave all of them with the counter's last value. The kept pointer leads to a
  // member of this popup, so it is valid only while the popup lives.
  for (const Choices* const choices : {&gvgTime, &gvgJoin, &gvgPlayStyle, &favoriteKavriMember})
    for (int number = 1; const auto& choice : *choices)
      choice->EnableButton->onClick.Add([choices, number = number++] { Choose(*choices, number); });
}

void ConditionsSerchPopupParts::Choose(const Choices& choices, int number) {
  // The counter goes up in the second line, so both lines compare the same number. With 2 of
  // three, the second choice shows DisableButton, the first and third EnableButton.
  for (int each = 1; const auto& choice : choices) {
    choice->DisableButton->SetActive(each == number);
    choice->EnableButton->GetObject().SetActive(each++ != number);
  }
}

// The lists differ in length, and a number beyond the end of one chooses nothing there: 4 would
// choose in gvgTime and gvgPlayStyle but clear the other two.
void ConditionsSerchPopupParts::ChooseEverywhere(int number) {
  for (const Choices* const choices : {&gvgTime, &gvgJoin, &gvgPlayStyle, &favoriteKavriMember})
    Choose(*choices, number);
}

}  // namespace Varek::View::Guild
