/*
 * Switches between the frames for members and for players without a guild, and draws the points as
 * a bar whose width follows their share of the total. Init does both, so the text and the bar are
 * set even for a player without a guild.
 */
#include "game/view/shooting_gacha/GuildSharePtView.h"

#include "game/config/shooting_gacha/ShootingGachaDefine.h"

namespace Varek::View::ShootingGacha {

void GuildSharePtView::Init(bool isJoin, int sharePt, int shareTotalPt) {
  SetIsJoinGuildView(isJoin);
  SetGuildSharePtView(sharePt, shareTotalPt);
}

void GuildSharePtView::SetIsJoinGuildView(bool isJoin) {
  sharePtFrameImage->GetObject().SetActive(isJoin);
  notJoinGuildBar->GetObject().SetActive(!isJoin);
  notJoinSharePtFrameImage->GetObject().SetActive(!isJoin);
}

void GuildSharePtView::SetGuildSharePtView(int sharePt, int shareTotalPt) {
  SetGuildSharePtView(ShootingGachaDefine::GetGuildSharePointTopString(sharePt, shareTotalPt), sharePt, shareTotalPt);
}

void GuildSharePtView::SetGuildSharePtView(const std::string& text, int sharePt, int shareTotalPt) {
  // Deciding this first caps the bar and keeps 0 of 0 points away from the division. Below the
  // total the share sets the width: 300 of 600 points give 0.5 * 470 = 235.
  const bool isFull = sharePt >= shareTotalPt;
  const float percentage = isFull ? 1 : static_cast<float>(sharePt) / static_cast<float>(shareTotalPt);
  sharePtText->SetText(text);
  sharePtImage->GetObject().GetTransform().SetSize({percentage * sharePtBarWidhtSize, sharePtBarHeightSize});
  // A full gauge is a separate image that takes the place of the growing bar.
  sharePtImage->GetObject().SetActive(!isFull);
  sharePtIMaxmage->GetObject().SetActive(isFull);
}

}  // namespace Varek::View::ShootingGacha
