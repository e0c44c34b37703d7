/*
 * Fills the top page from the server's response: texts, ticket count, featured prizes and guild
 * points. The draw button is not part of SetUI but gets its draw through SetExecButtonUI. The skip
 * toggle is independent of both: OnStart restores it from the stored value, and each change is
 * written back.
 */
#include "game/view/drell_shooting_gacha/DrellShootingGachaTopView.h"

#include "game/config/drell_shooting_gacha/DrellShootingGachaDefine.h"
#include "game/global/ToStringExtand.h"
#include "game/view/common/Copies.h"

namespace Varek::View::DrellShootingGacha {

using namespace Data::DrellShootingGacha;
using Define = DrellShootingGachaDefine;

void DrellShootingGachaTopExecButtonView::SetUI(const DrellShootingGachaTopButtonDataRecord& draw) {
  constexpr TextKey once{928620}, often{928621}, allIn{928622};
  backgroundImage->Show(draw.boxColor);
  // The special draw is checked first, so its repeatCount never shows. A count of 1 has a text of
  // its own, and others put the number into the text.
  countText->SetText(draw.isSpecial ? allIn() : draw.repeatCount == 1 ? once() : often(draw.repeatCount));
  priceText->SetText(ToStringExtand::ToStringWithComma(draw.price));
}

void DrellShootingGachaTopPickupView::SetUI(const DrellShootingGachaTopPickupDataRecord& prize,
                                            const std::string& pickupItemAssetBundleName) {
  highlightEffect->SetActive(prize.isLimitedRateObject);
  highlightImage->SetActive(prize.isLimitedRateObject);
  soldOutImage->SetActive(prize.isSoldOut);
  infoText->SetText(Define::GetTopPickupRemainingCountText(prize.remainingCount));
  // With 0 remaining, the text shows for a prize that is sold out and is hidden for one that
  // isn't.
  infoText->GetObject().SetActive(prize.isSoldOut || prize.remainingCount > 0);
  numText->SetText(Define::GetTopPickupNumText(prize.num));
  // A single piece goes without a number; 2 or more show it.
  numText->GetObject().SetActive(prize.num > 1);
  baseImage->Show(prize.boxColor);
  cardImage->Show(prize.objectType, prize.objectId, pickupItemAssetBundleName);
}

void DrellShootingGachaTopView::OnStart() {
  skipValue = StoredValueBase::GetValue<DrellShootingGachaExecAnimationSkipValue>();
  // Set silently and before the listener is added, so that restoring the state isn't taken for a
  // change by the player and stored again.
  execAnimationSkipStateToggle->SetOnSilently(skipValue.isOn);
  execAnimationSkipStateToggle->onValueChanged.Add(
      {this, &DrellShootingGachaTopView::OnExecAnimationSkipStateValueChanged});
}

void DrellShootingGachaTopView::OnExecAnimationSkipStateValueChanged(bool isOn) {
  // ExecAnimationSkipState() answers from this member, so it has to change together with the
  // stored value.
  skipValue.isOn = isOn;
  StoredValueBase::SetValue(skipValue);
}

void DrellShootingGachaTopView::SetUI(const GetDrellShootingGachaTopRes& res) {
  const auto& info = res.boxShootingGachaInfo;
  titleText->SetText(Define::TopTitle());
  dateText->SetText(Define::GetEventDateString(info.EndTime()));
  ticketText->SetText(Define::TopTicketLabelText());
  ticketNumText->SetText(Define::GetTicketNumString(info.ticketNum));
  // Adds a copy for each prize and removes none, so SetUI has to run once for each page.
  for (const auto& prize : res.boxShootingGachaPickupList)
    AddCopy(Ref(pickupView), pickupViewParent->Content().Get())->SetUI(prize, info.pickupItemAssetBundleName);
  SetGuildPoints(info);
}

// The points are written whether or not the player is in a guild; isJoinGuild decides whether the
// notice for players without one appears.
void DrellShootingGachaTopView::SetGuildPoints(const DrellShootingGachaTopInfoDataRecord& info) {
  guildSharePointView->SetIsJoinGuildView(info.isJoinGuild);
  guildSharePointView->SetGuildSharePtView(
      Define::GetGuildSharePointString(info.specialtyPoint, info.maxSpecialtyPoint), info.specialtyPoint,
      info.maxSpecialtyPoint);
  guildNotJoinText->SetText(Define::TopGuildNotJoinStr());
  guildNotJoinText->GetObject().SetActive(!info.isJoinGuild);
}

void DrellShootingGachaTopView::SetExecButtonUI(const DrellShootingGachaTopButtonDataRecord* draw) {
  // A null draw hides both buttons and leaves their contents as they were.
  execButton->GetObject().SetActive(draw);
  probabilityChoiceButton->GetObject().SetActive(draw);
  if (draw) execButton->execButtonView->SetUI(*draw);
}

}  // namespace Varek::View::DrellShootingGacha
