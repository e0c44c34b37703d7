/*
 * Lets the player spend skip tickets of one kind at a time, paid or free. SetData picks one ticket
 * of each kind, sets up its counter and works out whether skipping is offered at all. After that
 * each click on a count button changes one TicketCounter and ends in Refresh, which draws both
 * kinds, the stamina left and the use button anew from the counters. UseTickets sends the chosen
 * ticket and its count to the current screen.
 */
#include "game/view/quest_out_battle/SkipTicketConfirmPopupView.h"

#include "common/util/DateUtil.h"
#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/config/LoadedConfig.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"
#include "game/model/mst/TimeWindow.h"
#include "game/net/config/QuestSections.h"
#include "game/view/quest_out_battle/ShowWhenLoaded.h"

namespace Varek::View::QuestOutBattle {

PREFAB("Prefab/Varek/CommonPopup/SkipTicketConfirmPopup", SkipTicketConfirmPopupView);

namespace {

constexpr TextKey ticketsToUseText{50710}, expiryText{22878}, notSkippableText{50915}, notWhenJoiningText{52477},
    noTicketsText{50713}, notCompleteText{50712};

void SetUsable(Button& button, bool isUsable) {
  button.GetObject().NeedComponent<CommonButtonView>()->SetState(isUsable, false);
}

// Keeps the pattern up to and including its first colon: "Until: yyyy/MM/dd" would give "Until:".
// Without a colon, npos + 1 wraps to 0 and the label is empty.
std::string ExpiryLabel() {
  const std::string pattern = expiryText();
  return pattern.substr(0, pattern.find(':') + 1);
}

// The numbers have no leading zeros.
std::string ExpiryOf(DateTime end) {
  std::string text = expiryText();
  const std::pair<std::string_view, int> parts[] = {
      {"yyyy", end.Year()}, {"MM", end.Month()}, {"dd", end.Day()}, {"HH", end.Hour()}, {"mm", end.Minute()}};
  // The search starts behind the label, so that letters in it are not taken for a mark. A mark
  // that the pattern lacks is skipped, and "MM" and "mm" differ by case alone.
  for (const auto& [mark, number] : parts)
    if (const size_t at = text.find(mark, ExpiryLabel().size()); at != text.npos)
      text.replace(at, mark.size(), std::to_string(number));
  return text;
}

bool IsPaid(const ItemMstModel& ticket) {
  return ticket.EffectType() == Model::Item::ItemEffectType::QuestSkipBoostEnable && ticket->effectValue >= 1;
}

// The first holding with the id decides. A negative number counts as 0, which keeps the upper
// bound in TicketCounter::Set from falling below its lower one.
int CountHeld(const std::vector<ItemDataModel>& holdings, int itemMstId) {
  for (const auto& holding : holdings)
    if (holding && holding->itemMstId == itemMstId) return std::max(holding->num, 0);
  return 0;
}

}  // namespace

void SkipTicketKindView::Initialize() {
  itemIconImage->SetEnabled(false);
  itemNameText->SetText("");
  // Stays as it is for a paid ticket, for a free one without an end, and when there is no ticket
  // of the kind.
  expiredText->SetText(ExpiryLabel() + " -");
  numberOfTicketsUsedLabel->SetText(ticketsToUseText() + ":");
}

void SkipTicketKindView::InitializeForPaid(const ItemMstModel& item) {
  itemNameText->SetText(item->name);
  ShowWhenLoaded(itemIconImage, ItemAssetLoader::LoadItemSprite(item));
}

void SkipTicketKindView::InitializeForFree(const ItemMstModel& item) {
  InitializeForPaid(item);
  // EpochEnd stands for a ticket that does not expire; it keeps the dash from Initialize, which
  // therefore has to run first.
  if (item.EndTime() != DateUtil::EpochEnd()) expiredText->SetText(ExpiryOf(item.EndTime()));
}

void SkipTicketKindView::Show(const TicketCounter& counter, bool canCount) {
  numberOfTicketUsedValueText->SetText(Format("<color=#b32f00ff>{0}</color> / {1}", counter.numUse, counter.tickets));
  SetUsable(*minusButton, canCount && counter.numUse > 0);
  // The two directions have separate limits: at 0 just minus is off, at the upper limit plus and
  // all are.
  SetUsable(*plusButton, canCount && !counter.IsAtUpperLimit());
  SetUsable(*allButton, canCount && !counter.IsAtUpperLimit());
}

void SkipTicketConfirmPopupView::OnCreate() {
  // The handlers keep their own copy of type, as the loop variable is gone by the time of a click.
  for (const int type : {Paid, Free}) {
    ViewOf(type).minusButton->onClick.Add([=, this] { MinusExchange(type); });
    ViewOf(type).plusButton->onClick.Add([=, this] { PlusExchange(type); });
    ViewOf(type).allButton->onClick.Add([=, this] { AllExchange(type); });
  }
  useButton->onClick.Add({this, &SkipTicketConfirmPopupView::UseTickets});
}

bool SkipTicketConfirmPopupView::SetData(const BaseInitialData& data) {
  const auto* skip = data.As<InitialData>();
  // Data of another type is refused before anything in the popup has changed.
  if (!skip) return false;
  stamina = skip->userModel->Stamina();
  apResultLabelText->SetText(LocalizationManager::SetApTextByLocalize() + ":");
  currentNumText->SetText(ToStringExtand::ToStringWithComma(stamina));
  // The order matters: the counters copy stamina, CautionOf reads the counters, and Refresh needs
  // isOffered.
  ChooseTickets(*skip);

  const std::string caution = CautionOf(*skip);
  isOffered = caution.empty();
  cautionText->SetText(caution);
  cautionText->GetObject().SetActive(!isOffered);
  Refresh();
  return true;
}

// Of each kind the ticket that expires first; of the free ones, the first that the player holds.
void SkipTicketConfirmPopupView::ChooseTickets(const InitialData& data) {
  auto tickets = data.itemMstModel;
  std::erase_if(tickets, [](auto& ticket) { return Model::Mst::ActualEnd(ticket.EndTime()) <= ServerTime::Now(); });
  // Being stable, the sort leaves tickets with the same end in the order in which they were given.
  std::ranges::stable_sort(tickets, [](const auto& a, const auto& b) { return a.EndTime() < b.EndTime(); });
  const int useLimit = LoadedConfig::Get<QuestSkipConfigValue>().questSkipItemUseLimit;

  std::array<ItemMstModel, 2> offered;
  counters = {};
  for (const auto& ticket : tickets) {
    const Kind kind = IsPaid(ticket) ? Paid : Free;
    const int held = CountHeld(data.itemDataModel, ticket->itemMstId);
    // A paid ticket stays once offered. A free one gives way while none of it is held: with A (0
    // held), B (2 held) and C (5 held) by end, A is taken, B replaces it, and C is passed over.
    if (offered[kind] && (kind == Paid || counters[kind].tickets > 0 || held == 0)) continue;
    offered[kind] = ticket;
    counters[kind] = {.ticketId = ticket->itemMstId,
                      .tickets = held,
                      .maxTicketUse = useLimit < 1 ? held : std::min(useLimit, held),
                      .stamina = stamina,
                      .staminaPerTicket = data.apConsumptionValue};
  }
  paidTicketUI->Initialize();
  freeTicketUI->Initialize();
  if (offered[Paid]) paidTicketUI->InitializeForPaid(offered[Paid]);
  if (offered[Free]) freeTicketUI->InitializeForFree(offered[Free]);
}

// The first reason that applies is the one shown. The last one reads the counters, so
// ChooseTickets must have run.
std::string SkipTicketConfirmPopupView::CautionOf(const InitialData& data) const {
  if (!data.canSkip) return notSkippableText();
  if (data.isJoinBattle) return notWhenJoiningText();
  if (data.stageStatus != QuestStageStatueType::Complete) return notCompleteText();
  return counters[Paid].maxTicketUse > 0 || counters[Free].maxTicketUse > 0 ? "" : noTicketsText();
}

// The one way by which the buttons change a count, so that the view is redrawn after each change.
// A type outside the array makes at() throw.
void SkipTicketConfirmPopupView::Count(int type, void (TicketCounter::*change)()) {
  (counters.at(type).*change)();
  Refresh();
}

// Looks at Paid first. The counters are not compared, as Refresh lets just one kind be counted at
// a time.
const TicketCounter* SkipTicketConfirmPopupView::Chosen() const {
  for (const auto& counter : counters)
    if (counter.numUse > 0) return &counter;
  return nullptr;
}

void SkipTicketConfirmPopupView::Refresh() {
  const auto* chosen = Chosen();
  for (const int type : {Paid, Free})
    ViewOf(type).Show(counters[type], isOffered && (!chosen || chosen == &counters[type]));
  resultNumText->SetText(ToStringExtand::ToStringWithComma(chosen ? chosen->AfterStamina() : stamina));
  // Needs a counted ticket as well as enough stamina, since a count of 0 would pass the stamina
  // test.
  SetUsable(*useButton, chosen && chosen->IsEnoughStamina());
}

void SkipTicketConfirmPopupView::UseTickets() {
  const auto* chosen = Chosen();
  if (!chosen) return Log::Warning("チケットが無いか使用枚数が０になっています.");
  // The counter is copied into the callback, so what is sent does not hang on the popup's own
  // counters.
  CurrentScreen::Send<ISkipTicketConfirmEventHandler>(
      [counter = *chosen](auto& screen) { screen.OnUseSkipTicket(counter.ticketId, counter.numUse); });
}

}  // namespace Varek::View::QuestOutBattle
