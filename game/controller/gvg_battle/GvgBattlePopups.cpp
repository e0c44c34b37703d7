/*
 * Gathers the data for each popup at the moment it opens and hands it to OnShowPopup, which leaves
 * the showing to BaseController. Requests that need the server open nothing until it has answered,
 * and then check again that the battle still runs. Member lists load a flag first, in the shared
 * task memberList, which keeps a second list from opening meanwhile. The log comes from the server
 * for a player, while a watcher's is cut from historyDataList up to the replay clock.
 */
#include "game/asset_bundle/flag/FlagAssetLoader.h"
#include "game/controller/gvg_battle/GvgBattleFsmBase.h"
#include "game/data/gvg_battle/GvgBattleDataManager.h"
#include "game/event_handler/gvg_out_battle/GvgOutBattleInitialData.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/user/UserModel.h"
#include "game/net/gvg_battle/GvgBattleApi.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/gvg_battle/GvgBattlePopupData.h"

// What the player asks to see during a guild battle: popups, and the battle's log.
namespace Varek::Controller::GvgBattle {

using Data::GvgBattle::GvgBattleDataManager;
using namespace View::GvgBattle;
using Net::Http::GvgBattle::GvgBattleGetBattleHistoryRes;

// For the pages cut on the device; a request to the server carries only a page number.
static constexpr int historiesPerPage = 30;

static auto SpecialEffectsNow() { return CharacterAbilitySpecialEffectMstModelRepository::GetValid(); }

void GvgBattleController::OnShowPopup(const std::string& pagePopupName, const BaseInitialData& data,
                                      Callback<> callback, const std::string& path) {
  DropReplayCover();
  // Whoever opens this popup without data gets it filled in here. Data that was given goes through
  // unchanged, as for the other popups.
  if (pagePopupName == "PartySequenceChangePopup" && !data)
    return BaseController::OnShowPopup(
        pagePopupName,
        GvgBattlePartySequenceChangePopupData{.isFront = uiManager->IsFront(),
                                              .characterAbilitySpecialEffectMstList = SpecialEffectsNow()},
        callback, path);
  BaseController::OnShowPopup(pagePopupName, data, callback, path);
}

void GvgBattleController::OnNotifyToGuildMember() {
  const auto tell = [this](const auto&) {
    // The battle may have ended between the tap and the answer.
    if (isBattleEnd) return;
    OnShowPopup(CommonOKPopupName,
                GeneralPopupView::InitData{
                    .description = LocalizationManager::Localize(21007, "ギルドメンバーへプッシュ通知を送りました。")});
    // Only a success turns the button off, so after an error the player can try again.
    uiManager->ActivateNotifyToGuileMemberButton(false);
  };
  GvgBattleApi::SendNotification(Guarded(this, tell), ShowErrors());
}

// The popup waits for the server's answer, though the answer itself isn't handed to it.
void GvgBattleController::OnOpenDeckChangeList() {
  const auto open = [this](const auto&) {
    if (isBattleEnd) return;  // it would cover the result
    // Read when the answer comes, not at the tap: a request sent at 20:59:59 and answered at
    // 21:00:01 opens the list of a battle that has begun at 21:00:00, with isEve false.
    const auto battle = CurrentBattle();
    uiManager->ArtTabClose();
    OnShowPopup("DeckChangeListPopup",
                GvgBattleDeckChangeListPopupData{.isEve = battle.Time() < battle.StartTime(),
                                                 .userId = userModel->userId,
                                                 .characterAbilitySpecialEffectMstList = SpecialEffectsNow()});
  };
  GvgBattleApi::GetDeckList(Guarded(this, open), ShowErrors());
}

void GvgBattleController::OnShowConfirmArt(int artMstId, bool isSameKindSummoned, bool isNowOnSummon,
                                           bool isOwnSummoned) {
  // The SP is what the member has on opening.
  OnShowPopup("ConfirmArtPopup", GvgBattleConfirmArtPopupParam{.artMstId = artMstId,
                                                               .isSameKindSummoned = isSameKindSummoned,
                                                               .isNowOnSummon = isNowOnSummon,
                                                               .isOwnSummoned = isOwnSummoned,
                                                               .currentSp = Members::FindOwn()->gvgSp});
}

void GvgBattleController::OnShowUltimateSkillDetail(int ultimateArtMethodMstId, SpritePtr faceImage, bool isBuff) {
  OnShowPopup("UltimateSkillDetailPopup", GvgBattleUltimatePopupParam{ultimateArtMethodMstId, faceImage, isBuff});
}

void GvgBattleController::OnShowSummonSkillDetail(int artMstId, bool isOwn, int usedPlayerID, int guildID) {
  OnShowPopup("UsedSummonDetailPopup", GvgBattleConfirmUsedArtPopupParam{.artMstId = artMstId,
                                                                         .isOwn = isOwn,
                                                                         .usePlayerID = usedPlayerID,
                                                                         .guildID = guildID,
                                                                         .isRealTimeSpectator = IsRealTimeSpectator()});
}

void GvgBattleController::OnShowUltimateArtInfo() {
  // Without this information the tap does nothing.
  if (const auto& gods = GvgBattleDataManager::Instance().gvgUltimateArtInfo)
    OnShowPopup("SummonGodInfomationPopUpParts",
                SummonGodInfomationInitialData{.isGvgTop = true, .gvgUltimateArtInfo = *gods});
}

// The list also opens without its flag.
Routine GvgBattleController::ShowMemberList(std::string popupName, int viewGuildId, int enemyGuildId, bool isOwn) {
  if (viewGuildId < 1) co_return;  // the battle is still being read
  const auto guild = Guilds::FindByGuildDataId(viewGuildId);
  // The popup opens only after this wait, which is why both callers look at memberList first.
  // popupName is taken by value because the caller's string may be gone by then.
  const SpritePtr flag = guild ? co_await FlagAssetLoader::LoadFlagData(guild->guildCountryCode) : nullptr;
  OnShowPopup(popupName, GvgBattleMemberListPopupParam{.viewGuildId = viewGuildId,
                                                       .enemyGuildId = enemyGuildId,
                                                       .isOwn = isOwn,
                                                       .characterAbilitySpecialEffectMstList = SpecialEffectsNow(),
                                                       .isVOZTournament = IsVOZTournament(),
                                                       .FlagSprite = flag});
}

// Further taps are ignored while a list is on its way. The enemy's id is 0, since this popup shows
// a single guild.
void GvgBattleController::OnShowGuildMemberList(int viewGuildId, bool isOwn) {
  if (!memberList.IsRunning()) memberList = StartTask(ShowMemberList("GuildMemberListPopup", viewGuildId, 0, isOwn));
}

void GvgBattleController::OnReplayGuildInfoButton(bool isOn) {
  // The same handle as in OnShowGuildMemberList, so the two lists also keep each other from
  // opening twice.
  if (memberList.IsRunning()) return;
  const auto battle = CurrentBattle();
  memberList = StartTask(
      ShowMemberList("ReplayDualGuildMemberListPopup", battle.OwnGuildDataId(), battle.EnemyGuildDataId(), isOn));
}

// --- The battle's log

void GvgBattleController::OnGetBattleHistoryWithType(HistoryType historyType, int pageNum) {
  // The tab changes at once, before its entries are there.
  uiManager->GetBattleHistoryWithType(historyType);
  // A watcher's page needs no request and is filled in the same call.
  if (IsSpectate()) return uiManager->BattleLogInit(PageOfWatchedLog(historyType, pageNum));
  const auto giveUp = [this](const std::vector<BriscResError>& errors) {
    uiManager->BattleLogInit({});  // a tap on a tab tries again
    ShowErrors()(errors);
  };
  GvgBattleApi::GetBattleHistory(historyType, pageNum,
                                 Guarded(this, [this](const auto& page) { uiManager->BattleLogInit(page); }),
                                 Guarded(this, giveUp));
}

static bool BelongsTo(HistoryType page, const Data::GvgBattle::GvgBattleHistoryRecord& entry) {
  // An entry belongs to the page of arts if its actionType is one of these four; a count of 1 then
  // serves as true.
  constexpr int artActions[] = {4, 6, 32, 33};
  switch (page) {
    case HistoryType::Self: {
      const auto own = UserModelRepository::GetOwn();
      // While the own user isn't known, this page stays empty.
      return own && entry.userId == own->userId;
    }
    case HistoryType::MyGuild: return entry.isOwnGuild;
    case HistoryType::EnemyGuild: return !entry.isOwnGuild;
    case HistoryType::Art: return std::ranges::count(artActions, entry.actionType);
    case HistoryType::All: break;
  }
  return true;
}

// Builds the page anew from the whole list on each call, so it follows the clock, also after a
// jump back. pageNum counts from 0.
GvgBattleGetBattleHistoryRes GvgBattleController::PageOfWatchedLog(HistoryType historyType, int pageNum) const {
  std::vector<Data::GvgBattle::GvgBattleHistoryRecord> entries;
  for (const auto& act : *historyDataList) {
    // What lies ahead of the clock would give away the battle: at 21:05:00 an act of 21:05:01 is
    // still left out.
    if (!act.history || act.ConvertedTime() > nowGvgReplayTime) continue;
    const auto member = Members::FindByUserId(act.userId);
    Data::GvgBattle::GvgBattleHistoryRecord entry;
    entry.actionType = act.actionType;
    entry.gvgHistoryId = act.gvgHistoryId;
    // An act of someone who isn't found among the members counts as the enemy's.
    entry.isOwnGuild = member && member.IsOurSide();
    entry.userId = act.userId;
    entry.readableText = act.historyText;
    entry.actTime = act.time;
    if (BelongsTo(historyType, entry)) entries.push_back(std::move(entry));
  }
  // Newest first by id; entries with the same id keep the order of the list.
  std::ranges::stable_sort(entries, std::greater(), &Data::GvgBattle::GvgBattleHistoryRecord::gvgHistoryId);
  // The clamp keeps both ends inside the entries. Of 65, page 2 begins at 60 and holds 5, while
  // page 3 begins at 65 and is empty; a negative page shows the first entries.
  const int count = static_cast<int>(entries.size()), first = std::clamp(pageNum * historiesPerPage, 0, count);
  GvgBattleGetBattleHistoryRes page;
  // Rounds up: 65 entries give 94 / 30 = 3 pages. An empty log still has one.
  page.historyInfo.totalPage = std::max(1, (count + historiesPerPage - 1) / historiesPerPage);
  page.historyInfo.currentPage = pageNum;
  page.history.assign(entries.begin() + first, entries.begin() + std::min(first + historiesPerPage, count));
  return page;
}

}  // namespace Varek::Controller::GvgBattle
