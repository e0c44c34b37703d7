/*
 * Runs the page of the guild's box. InitPickup prepares the featured view and the event's date;
 * InitializeView fills in counts, price, log and the draw button, and ends with SetPickups, which
 * takes over the featured cards and draws the current one. A flick fades that card out, waits,
 * moves the index and draws again through ShowPickup. The index lives in gachaPickupView and
 * points into pickups, so the two have to be changed together.
 */
#include "game/view/guild_box_gacha/GachaTransitionView.h"

#include "common/util/DateUtil.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/global/ToStringExtand.h"
#include "game/model/skill/SkillMstModel.h"
#include "game/util/PlayerText.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::GuildBoxGacha {

using Config::Gacha::GachaDefine;

namespace {

std::string Script(std::string_view text) { return LocalizationManager::LocalizeScript(text); }

SpritePtr IconOf(const Model::Skill::SkillMstModel& skill) {
  using enum Model::Skill::SkillCategory;
  // OrBlank lets an unknown skill through as a blank one. A category other than these three gets
  // the empty image.
  const int category = skill.OrBlank().category;
  for (const auto known : {Quest, Auto, Front})
    if (category == static_cast<int>(known)) return LocalImageAssetProvider::GetSkillImage(category);
  return LocalImageAssetProvider::GetEmptyImage();
}

}  // namespace

void GachaTransitionView::InitPickup(const GetGuildBoxGachaTopRes& top) {
  gachaPickupView->AllViewReset();
  gachaPickupView->BoardSwipeSurfaceManager()->InitValues(GachaDefine::PickupSurfaceMinSwipeDistance,
                                                          GachaDefine::PickupSurfaceMinSwipeSpeed);
  guildBoxEventDateText->SetText(Script("開催期間：") +
                                 DateUtil::CreateDaysLeftText(top.gachaInfo.EndTime(), false, "#B42F00"));
}

void GachaTransitionView::InitializeView(const GetGuildBoxGachaTopRes& top) {
  bloodItemCountText->SetText(Script("所持数：") + ToStringExtand::ToStringWithComma(top.gachaInfo.itemNum) +
                              Script("個"));
  gachaButtonPriceText->SetText(ToStringExtand::ToStringWithComma(top.gachaInfo.price));
  // The color tag opens in the first piece and closes in the last, so that it surrounds the number
  // alone.
  informationText->SetText(Script("あと<color=#B42F00FF>") + std::to_string(top.necessaryCount) +
                           Script("</color>回ガチャで報酬獲得"));
  // With a count of 0 there is no next reward to announce, and the line is hidden.
  informationText->GetObject().SetActive(top.necessaryCount > 0);
  SetCommentFrameView(top.gachaLogMessageList);
  joinGuildParts->SetActive(top.isJoinGuild);
  // The text has been set in any case; a player without a guild just doesn't see it.
  guildBoxGachaCommentText->GetObject().SetActive(top.isJoinGuild);
  notJoinGuildParts->SetActive(!top.isJoinGuild);
  SetGachaButtonEnable(top.isGachaExec);
  SetPickups(top.gachaPickupList);
}

// Only the latest entry is told.
void GachaTransitionView::SetCommentFrameView(
    const std::vector<Data::GuildBoxGacha::GuildBoxGachaLogMessageListDataRecord>& log) {
  constexpr TextKey returned{51361}, taken{51362}, nothing{928631};
  if (log.empty()) return guildBoxGachaCommentText->SetText(nothing());
  // Relies on the log having its newest entry first.
  const auto& latest = log.front();
  guildBoxGachaCommentText->SetText(
      (latest.isReturn ? returned : taken)(WithoutEffect(latest.userName), latest.objectName));
}

void GachaTransitionView::SetGachaButtonEnable(bool isEnable) {
  gachaButton->SetInteractable(isEnable);
  // Shown exactly while the button can't be pressed.
  disableParts->SetActive(!isEnable);
}

// --- The featured cards

void GachaTransitionView::SetPickups(Pickups featured) {
  // Cards without master data are dropped before anything is counted, so that the index never
  // leads to one that can't be drawn.
  std::erase_if(featured, [](const auto& each) { return !CardMstModelRepository::GetByCardMstId(each.objectId); });
  // The index goes back to 0 only when the number of cards changes. A player at the third of 5
  // stays there if 5 come again, but starts over if 4 come. The comparison needs the old list, so
  // it stands before the move.
  const int count = static_cast<int>(featured.size());
  // One of them may have been the last in the box.
  if (featured.size() != pickups.size()) gachaPickupView->InitPickupIndex(count, maxPickupIndex, 0);
  pickups = std::move(featured);
  gachaPickupView->GetObject().SetActive(count > 0);
  ShowPickup();
}

void GachaTransitionView::ShowPickup() {
  constexpr TextKey left{21526};
  const auto index = static_cast<size_t>(gachaPickupView->CurrentPickupIndex());
  // An empty list or an index beyond its end gives a blank card, which takes the path for no card
  // below.
  const auto card =
      index < pickups.size() ? CardMstModelRepository::GetByCardMstId(pickups[index].objectId) : CardMstModel();
  const auto page = gachaPickupView->GachaPickupWeaponView();
  // No card counts as new too, which hides the page before the early return. If the same card
  // comes again, the page stays on and only its contents are renewed.
  const bool isNew = !card || currentCardMstId != card->cardMstId;
  currentCardMstId = card ? card->cardMstId : 0;
  detailButton->GetObject().SetActive(static_cast<bool>(card));
  itemCountText->GetObject().SetActive(static_cast<bool>(card));
  if (isNew) page->GetObject().SetActive(false);
  if (!card) return;
  // The index is valid here, since a card was found with it.
  const auto& pickup = pickups[index];
  const auto skill = Model::Skill::SkillMstModelRepository::GetBySkillId(pickup.pickupSkillMstId);
  const auto stories = CardStoryMstModelRepository::GetItrByCardUniqueId(card->cardUniqueId);
  // A card without a story gets a blank one, and an unknown skill a blank name.
  page->SetUI(card, stories.empty() ? CardStoryMstModel() : stories.front(), skill.OrBlank().name, IconOf(skill));
  page->GetObject().SetActive(true);
  itemCountText->SetText(left(ToStringExtand::ToStringWithComma(pickup.remainNum)));
}

void GachaTransitionView::OnGachaPickupViewFlick(bool isLeftFlick) {
  // A flick during a turn is dropped; otherwise a second task would move the index again while the
  // first still waits.
  if (pickups.empty() || turning.IsRunning()) return;
  gachaPickupView->GachaPickupWeaponView()->FadeoutCurrentPickup();
  turning = StartTask(OnGachaPickupViewFlickCallback(isLeftFlick));
}

Routine GachaTransitionView::OnGachaPickupViewFlickCallback(bool isLeftFlick) {
  // Gives the fade started by the flick its time before the card is replaced.
  co_await Seconds(GachaDefine::PickupRefreshDuration);
  // A left flick goes to the previous card. Both calls are made for their effect on the index,
  // which ShowPickup then reads.
  if (isLeftFlick)
    gachaPickupView->GetPreviousPickupIndex();
  else
    gachaPickupView->GetNextPickupIndex();
  gachaPickupView->GachaPickupTransitionIconsView()->SetUI(isLeftFlick);
  currentCardMstId = 0;  // also a single card appears anew
  ShowPickup();
  // Set last, so that the animation begins with the new card in place.
  animator->SetTrigger(GachaDefine::PickupWeaponParameter);
}

}  // namespace Varek::View::GuildBoxGacha
