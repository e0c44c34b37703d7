/*
 * Fills the popups that explain a guild battle's gods and arts. The god's popup is written once
 * from its data. The other makes one item for the art called last and one for each lasting art of
 * the guild; these items then run their own clock and work out on every update whether the art
 * waits, acts or is over.
 */
#include "game/view/gvg_battle/ultimate/GvgBattleUltimatePopups.h"

#include "engine/core/Time.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/data/Format.h"
#include "game/asset_bundle/art/ArtAssetLoader.h"
#include "game/data/gvg_battle/GvgBattleDataManager.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/card/CardMstModel.h"
#include "game/model/gvg_battle/GvgBattleGuildMemberModel.h"
#include "game/model/gvg_battle/GvgBattleModel.h"
#include "game/util/PlayerText.h"
#include "game/view/common/Copies.h"
#include "game/view/quest_out_battle/ShowWhenLoaded.h"

namespace Varek::View::GvgBattle {

PREFAB("Popup/GvgBattleUIVer2/UltimateSkillDetailPopup", GvgBattleUltimateSkillDetailPopupView);
PREFAB("Popup/GvgBattleUIVer2/UsedSummonDetailPopup", GvgBattleSummonSkillDetailPopupView);

using Data::GvgBattle::GvgBattleDataManager;
using Model::Art::ArtMstModelRepository;
using Model::GvgBattle::GvgBattleGuildModelRepository;

namespace {
// The buttons of gods carry the number of their method.
Model::Art::ArtMstModel GodOf(int ultimateArtMethodMstId) {
  // The battle's own list translates a method's number into its art. A number that isn't found
  // there is taken as the art's number itself.
  for (const auto& god : GvgBattleDataManager::Instance().gvgBattleUltimateArtInfo)
    if (god.ultimateArtMethodMstId == ultimateArtMethodMstId) return ArtMstModelRepository::GetByArtId(god.artMstId);
  return ArtMstModelRepository::GetByArtId(ultimateArtMethodMstId);
}

std::string MinutesAndSeconds(TimeSpan time) { return Format("{0:D2}:{1:D2}", time.Minutes(), time.Seconds()); }
}  // namespace

// --- Gods

bool GvgBattleUltimateSkillDetailPopupView::SetData(const BaseInitialData& data) {
  const auto* asked = data.As<GvgBattleUltimatePopupParam>();
  if (!asked) return false;
  Log::Debug("SkillDataInput {}", asked->ultimateArtMstId);
  const auto art = GodOf(asked->ultimateArtMstId);
  // Only data of another type is refused. For an unknown god the data still counts as accepted,
  // and the texts stay as they were.
  if (!art.IsMstExist()) return true;
  if (asked->faceImage) summonface->SetSprite(asked->faceImage);
  alertMessage->GetObject().SetActive(asked->isBuff);
  skillNameText->SetText(art->name);
  skillDescriptionText->SetText(art.Description());
  return true;
}

// --- Arts

bool GvgBattleSummonSkillDetailPopupView::SetData(const BaseInitialData& data) {
  const auto* asked = data.As<GvgBattleConfirmUsedArtPopupParam>();
  if (!asked) return false;
  const auto guild = GvgBattleGuildModelRepository::FindByGuildDataId(asked->guildID);
  const auto add = [&](int artMstId, DateTime start, DateTime end) {
    const auto item = AddCopy(Ref<GvgBattleSummonSkillDetailItemView>(gvgBattleSummonSkillDetailItemView),
                              scrollRect->Content().Get());
    item->Init({.artMstId = artMstId,
                .guildId = asked->guildID,
                .usePlayerId = asked->usePlayerID,
                .isOwn = asked->isOwn,
                .startTime = start,
                .endTime = end});
  };
  if (!guild) return true;
  // An art number of 0 means that there is no called art to list, but the lasting ones still
  // follow.
  if (asked->artMstId > 0) add(asked->artMstId, guild.ArtStartTime(), guild.ArtEndTime());
  // The empty times leave it to ShowState to find such an art's state in the guild's records.
  for (const auto& record : guild->gvgBattleEternalArtRecordList) add(record.artMstId, {}, {});
  return true;
}

bool GvgBattleSummonSkillDetailItemView::IsEternal() const { return art->eternalArtType != 0; }

void GvgBattleSummonSkillDetailItemView::Init(const Summon& value) {
  summon = value;
  // Has to be set before IsEternal and ShowState, which both read it.
  art = ArtMstModelRepository::GetByArtId(summon.artMstId);
  const auto card = CardMstModelRepository::GetByArtMstId(summon.artMstId);
  if (card)
    QuestOutBattle::ShowWhenLoaded(
        summonImage, ArtAssetLoader::LoadArtIconSprite(card->kind, card->kindDetail, card->attribute, card->modeType));
  // Without a card the name is blank and the picture stays untouched; the skill's texts come from
  // the art and still appear.
  artNameText->SetText(card ? card->name : "");
  skillNameText->SetText(Format("【{0}】", art->name));
  skillDescriptionText->SetText(art.Description());
  skillTypeEternal->GetObject().SetActive(IsEternal());

  // A duration of 90 reads 01:30. Below 1, an ordinary art shows the grey text for none, while a
  // lasting one hides the field.
  const bool isDuration = art->duration >= 1;
  affectTime->GetObject().SetActive(isDuration || !IsEternal());
  affectTime->SetText(isDuration ? MinutesAndSeconds(TimeSpan::FromSeconds(art->duration))
                                 : "<color=#808080>" + LocalizationManager::Localize(21077, "[無し]") + "</color>");
  const auto member = Model::GvgBattle::GvgBattleGuildMemberModelRepository::FindByUserId(summon.usePlayerId);
  // The summoner is named only for an ordinary art of the player's own guild, and only if that
  // member is found; otherwise a dash stands there.
  usedPlayerName->SetText(
      summon.isOwn && !IsEternal() && member
          ? Format("{0} {1}", LocalizationManager::Localize(21078, "【召喚者】"), WithoutEffect(member->name))
          : "-");
  // The battle's time is read once here; from then on OnUpdate advances it by frame time alone.
  nowTime = Model::GvgBattle::GvgBattleModelRepository::FindCurrent().Time();
  ShowState();
}

void GvgBattleSummonSkillDetailItemView::OnUpdate() {
  ShowState();
  nowTime = nowTime.AddSeconds(Time::Delta());
}

void GvgBattleSummonSkillDetailItemView::ShowState() {
  // Take a start at 12:00:00 and an end at 12:00:30. At 11:59:50 the art is ready and the clock
  // counts 00:10 to the start; at 12:00:10 it plays with 00:20 left; at 12:00:30 exactly it is
  // over, as the comparison is strict.
  bool isReady = summon.startTime > nowTime, isPlaying = !isReady && summon.endTime > nowTime;
  DateTime until = isReady ? summon.startTime : summon.endTime;
  // Reached when the item's own times no longer say anything. The guild's records are searched
  // anew on each call, so a lasting art is over as soon as its record is gone.
  if (!isReady && !isPlaying && IsEternal()) {
    const auto guild = GvgBattleGuildModelRepository::FindByGuildDataId(summon.guildId);
    const auto& lasting = guild->gvgBattleEternalArtRecordList;
    const auto record =
        std::ranges::find(lasting, summon.artMstId, &Data::GvgBattle::GvgBattleEternalArtRecord::artMstId);
    isPlaying = record != lasting.end();
    // Only a lasting art with a duration gets a clock, counting to its record's end. Without one,
    // until remains in the past and the clock stays hidden.
    if (isPlaying && art->duration >= 1) until = record->ConvertedEndTime();
  }
  affectReady->GetObject().SetActive(isReady);
  affectPlaying->GetObject().SetActive(isPlaying);
  affectEnd->GetObject().SetActive(!isReady && !isPlaying);
  summonImageBlackMask->GetObject().SetActive(!isReady && !isPlaying);
  viewTime->GetObject().SetActive(summon.isOwn && until > nowTime);
  if (until > nowTime) viewTime->SetText(MinutesAndSeconds(until - nowTime));
}

}  // namespace Varek::View::GvgBattle
