/*
 * Fills and reads the form for a new thread, of which there are two: one with title, icon,
 * category and language, and one with a description only. IsBoardOfGuilds decides which is shown,
 * set up and read for the description. For the guilds' board the text starts from a template of
 * "kind: value" lines, built from the guild's data or from the player's own wishes, which the
 * player then completes. Each form keeps its send button disabled until its required texts are
 * filled.
 */
#include "game/view/bbs/BbsNewThreadMainViewFacade.h"

#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "game/config/ConfigModels.h"
#include "game/config/ConfigRepository.h"
#include "game/config/bbs/BbsConfig.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"
#include "game/model/user/UserModel.h"
#include "game/view/bbs/BbsThreadListMainViewFacade.h"

namespace Varek::View::Bbs::NewThread {

// --- The older board

void BbsNewThreadIconView::SetImage(int id) {
  Id = id;
  selectableIconImage->SetImage(id);
}

void BbsNewThreadParts::OnCreate() {
  for (int id = BbsThreadIcon::MinIconId; id <= BbsThreadIcon::MaxIconId; id++) {
    // An icon's id is also its place in the list, which is why the list is one longer than
    // MaxIconId.
    const auto& choice = selectableIconImageList[static_cast<size_t>(id)];
    choice->SetImage(id);
    choice->onClick.Add([this, id] { SetFocus(id); });
  }
  categoryList->onTap.Add([this](int category) {
    categoryList->ShowOnly(category);
    CurrentScreen::Send<IBbsNewThreadCategorySelectedEventHandler>(
        [=](auto& screen) { screen.CategrySelected(static_cast<BbsThreadCategoryType>(category)); });
  });
  // Title and description are watched here; the language has no such event and is checked in
  // SetLanguage.
  for (const auto& field : {threadTitleInputField.Get(), threadDescriptionInputField.Get()})
    field->onValueChanged.Add([this](const auto&) { ShowWhetherComplete(); });
}

void BbsNewThreadParts::Setup(BbsTabViewType category) {
  SetFocus(BbsThreadIcon::MinIconId);
  categoryList->ShowOnly(static_cast<int>(category));
  // An empty language means that none is chosen yet, so sending stays disabled until the player
  // picks one.
  SetLanguage("");
}

void BbsNewThreadParts::SetFocus(int id) {
  // An id outside the range is ignored and the former choice stays.
  if (id < BbsThreadIcon::MinIconId || id > BbsThreadIcon::MaxIconId) return;
  iconId = id;
  for (const auto& choice : selectableIconImageList) choice->SetFocus(choice->Id == id);
  selectedIconImage->SetImage(id);
}

void BbsNewThreadParts::SetLanguage(const std::string& language) {
  languageText->SetText(language);
  ShowWhetherComplete();
}

// The shown language text doubles as the record of the choice: title, description and language
// must all be non-empty.
void BbsNewThreadParts::ShowWhetherComplete() {
  sendButton->SetInteractable(!threadTitleInputField->GetText().empty() &&
                              !threadDescriptionInputField->GetText().empty() && !languageText->GetText().empty());
}

// --- The guilds' board

void BbsNewGuildThreadParts::OnCreate() {
  threadDescriptionInputField->onValueChanged.Add(
      [this](const std::string& text) { sendButton->SetInteractable(!text.empty()); });
}

void BbsNewGuildThreadParts::Setup(BbsTabViewType category, const std::string& beginning) {
  const auto& headings = Config::BbsConfig::newThreadInputTitleDic;
  const auto heading = headings.find(BbsTabViewTypeExtension::ToCategoryType(category));
  // A category without a heading of its own leaves the text that was there before.
  if (heading != headings.end()) threadDescriptionHeadingText->SetText(TextKey{heading->second}());
  threadDescriptionInputField->SetText(beginning);
  // Set here as well, so that the button is right whether or not SetText raises onValueChanged.
  sendButton->SetInteractable(!beginning.empty());
}

// --- Both

void BbsNewThreadMainViewFacade::SetActiveMainView() {
  const bool isBoardOfGuilds = BbsThreadListMainViewFacade::IsBoardOfGuilds();
  frontPartsNew->GetObject().SetActive(isBoardOfGuilds);
  frontParts->GetObject().SetActive(!isBoardOfGuilds);
}

void BbsNewThreadMainViewFacade::Setup(BbsTabViewType category, const Ptr<GuildModel>& guildModel,
                                       const GuildUserConfigModel& wishes) {
  // The older form needs the category alone; guildModel and wishes aren't touched on this path.
  if (!BbsThreadListMainViewFacade::IsBoardOfGuilds()) return frontParts->Setup(category);
  frontPartsNew->Setup(category, SetTemplateDescription(category, guildModel, wishes));
}

std::string BbsNewThreadMainViewFacade::GetDescription() const {
  return BbsThreadListMainViewFacade::IsBoardOfGuilds() ? frontPartsNew->threadDescriptionInputField->GetText()
                                                        : frontParts->threadDescriptionInputField->GetText();
}

// --- The beginning

namespace {

constexpr TextKey any{20051}, comment{20072};

// Places come from stored data and may lie outside the list: with three texts, place 3 or -1 gives
// an empty string instead of reading past the end.
std::string At(const std::vector<std::string>& texts, int place) {
  return place >= 0 && place < std::ssize(texts) ? texts[static_cast<size_t>(place)] : "";
}

// The clock that players of all countries can reckon from. Slots count from 0.
std::string BattleTime(int slot) {
  constexpr TextKey slotName{51802};
  const auto& timetable = ConfigRepository::Get<Config::GvgConfigModel>();
  // Nine hours back are taken as fifteen forward: 21:00 becomes 12:00 of the next day, and the day
  // isn't printed. Plain subtraction would carry a time at the calendar's beginning to before its
  // first day.
  constexpr double behindJapan = 9, aDay = 24;  // an unknown slot stands at the calendar's very beginning
  const DateTime start = timetable.GetGvgTimetable(slot).battleStartTime.AddHours(aDay - behindJapan);
  // Slots are shown from 1, so slot 0 gets the number 1 behind its name.
  return Format("{0}{1} {2}", start.ToString("HH:mm"), "(UTC+0)", slotName() + std::to_string(slot + 1));
}

std::string Line(TextKey kind, const std::string& value) {
  return BbsNewThreadMainViewFacade::BaseDescription(kind(), value, false);
}

std::string OfGuild(const GuildModel& guild) {
  constexpr TextKey name{19481}, time{19465}, power{22472}, rank{19287}, style{20429}, roles{19461}, language{50707},
      master{19615}, accepts{20538}, decides{20537};
  const auto& data = guild.GuildDataModel();
  const auto& config = GuildModel::GuildConfigModel();
  // The former time slots win if there are any; otherwise the present ones count. Only the first
  // of them is printed, and a guild without slots is described with slot 0.
  const auto former = guild.BeforeGvgTimeTypeList(), slots = former.empty() ? guild.GvgTimeTypeList() : former;
  const auto powers = config.SubscriptionPowerTypeList();
  // As an unsigned number a negative type becomes huge, so the one comparison with the size below
  // catches both ends. A type outside the list gives a power of 0.
  const auto powerPlace = static_cast<size_t>(data.subscriptionPowerType);
  return Line(name, data.GuildName()) + Line(time, BattleTime(slots.empty() ? 0 : slots[0])) +
         Line(power, Format(LocalizationManager::LocalizeScript("{0:#,0}以上"),
                            ToStringExtand::ToStringWithComma(powerPlace < powers.size() ? powers[powerPlace] : 0))) +
         Line(rank, At(config.GuildRankList(), data.guildRank)) +
         Line(style, At(config.SubscriptionStyleTypeList(), data.subscriptionStyleType)) +
         Line(roles, Join(GuildModel::GetTypeTextList(data.subscriptionActionType, config.SubscriptionActionTypeList()),
                          "/")) +
         Line(language, LanguageUserCodeData::GetLanguageUserCodeName(
                            static_cast<LanguageUserCode>(data.guildLanguageUserCode), true)) +
         Line(master, data.masterName) + (data.IsAutoJoinAccept() ? accepts : decides)() + "\n";
}

// Describes the player by the wishes for an invitation and by the total power of the own user,
// which counts as 0 while there is no user model.
std::string OfPlayer(const GuildUserConfigModel& wishes) {
  constexpr TextKey time{19465}, power{22472}, roles{20057}, joins{19639}, language{50705};
  const auto& config = GuildModel::GuildConfigModel();
  const int slot = wishes.invitationGvgTimeType;
  const auto user = UserModelRepository::GetOwn();
  // The wish counts from 1 and keeps 0 for any time, whereas BattleTime counts from 0: wish 3 asks
  // for slot 2, which is again printed as 3.
  return Line(time, slot < 1 ? any() : BattleTime(slot - 1)) +
         Line(power, ToStringExtand::ToStringWithComma(user ? user->gvgTotalPower : 0)) +
         Line(roles,
              Join(GuildModel::GetTypeTextList(wishes.invitationActionType, config.InvitationActionTypeList()), "/")) +
         Line(joins, At(config.InvitationGvgJoinTypeList(), wishes.invitationGvgJoinType)) +
         Line(language, LocalizationManager::GetLanguageText(LocalizationManager::Language()));
}

}  // namespace

// The last line gets no line break, so that the player's typing goes on right behind its colon.
std::string BbsNewThreadMainViewFacade::BaseDescription(const std::string& kind, const std::string& value, bool isEnd) {
  return Format(isEnd ? "{0}: {1}" : "{0}: {1}\n", kind, value);
}

std::string BbsNewThreadMainViewFacade::SetTemplateDescription(BbsTabViewType category,
                                                               const Ptr<GuildModel>& guildModel,
                                                               const GuildUserConfigModel& wishes) {
  // A guild speaks only if the tab is for recruiting and a model is there. Recruiting without a
  // model falls back to the player's lines, which keeps the null pointer from being dereferenced.
  const bool isOfGuild = category == BbsTabViewType::GuildRecruit && guildModel;
  // The template ends with an empty comment line for the player to fill in.
  return (isOfGuild ? OfGuild(*guildModel) : OfPlayer(wishes)) + BaseDescription(comment(), "", true);
}

}  // namespace Varek::View::Bbs::NewThread
