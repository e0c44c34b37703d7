// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/GvgBattlePieces.h"

#include "engine/core/Log.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/motion/Tween.h"
#include "engine/ui/Input.h"
#include "engine/ui/looks/SpriteSource.h"
#include "framework/http/util/ServerTime.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/art/ArtMstModel.h"
#include "game/model/gvg_battle/GvgBattleGuildMemberModel.h"
#include "game/view/common/Copies.h"

namespace Varek::View::GvgBattle {

// Fills pieces of a guild battle's screens: rewards by rank, a log cut into pages on the device,
// and a sheet about an art. The log popup is given the whole history at once and copies it, so
// turning a page destroys the rows and builds new ones without a request. The art sheet has a life
// of its own: Init fades it in, and OnUpdate fades it out and destroys it when the finger lifts.
PREFAB("Popup/GvgBattleUIVer2/GvgBattleLogPopup", GvgBattleLogPopupView);
PREFAB("Prefab/GvgBattle/GvgBattleUltimateSkillDetailView", GvgBattleUltimateSkillDetailView);

using Model::Art::ArtMstModelRepository;

static constexpr float away = 1.1f;  // the size from which the sheet comes, and to which it goes

void GvgBattleRewardRankListPartsView::SetReward(Image& picture, Text& label, const std::string& image,
                                                 const std::string& text) {
  // Both values are checked before either is shown, so a missing one leaves picture and label as
  // they were instead of changing one of them.
  if (image.empty()) return Log::Error("画像が存在しない");
  if (text.empty()) return Log::Error("値が存在しない");
  picture.SetSprite(SpriteSource::Find("Image/Varek/Gvg/" + image));
  label.SetText(text + LocalizationManager::LocalizeScript("個"));
}

void GvgBattleLogDataWindow::Init(const Data::GvgBattle::GvgBattleHistoryRecord& record) {
  const auto member = Model::GvgBattle::GvgBattleGuildMemberModelRepository::FindByUserId(record.userId);
  // The member may not be found, and then the row shows an empty name but keeps its text and time.
  playerNameText->SetText(member ? member->name : "");
  LogText->SetText(record.readableText);
  timerText->SetText(ServerTime::GetConvertTimeFromJst(record.actTime).ToString("T"));
  if (!record.isOwnGuild) return;
  borderImage->SetSprite(SpriteSource::Find(borderImageEnemy));
  playerNamaBaseImage->SetSprite(SpriteSource::Find(baseImageEnemy));
  backgroundImage->SetColor(enemyColor);
}

void GvgBattleLogPopupView::OnCreate() {
  firstButton->onClick.Add({this, &GvgBattleLogPopupView::FirstPageLoad});
  prevButton->onClick.Add({this, &GvgBattleLogPopupView::PrevPageLoad});
  nextButton->onClick.Add({this, &GvgBattleLogPopupView::NextPageLoad});
  lastButton->onClick.Add({this, &GvgBattleLogPopupView::LastPageLoad});
}

bool GvgBattleLogPopupView::SetData(const BaseInitialData& data) {
  const auto* log = data.As<GvgBattleGetBattleHistoryRes>();
  if (!log) return false;
  battleHistoryRes = *log;
  // Rounds up, so that a last page that is not full counts too: 23 entries give 32 / 10 = 3 pages,
  // 20 give 29 / 10 = 2, and none give 0.
  pageMaxCount = (static_cast<int>(log->history.size()) + pageMaxDataCount - 1) / pageMaxDataCount;
  ShowPage(0);
  return true;
}

void GvgBattleLogPopupView::NextPageLoad() {
  // Pages count from 0 here, so the last one is pageMaxCount - 1. With an empty log that is -1,
  // and the button does nothing.
  if (nowPageCount < pageMaxCount - 1) ShowPage(nowPageCount + 1);
}

void GvgBattleLogPopupView::PrevPageLoad() {
  if (nowPageCount > 0) ShowPage(nowPageCount - 1);
}

void GvgBattleLogPopupView::FirstPageLoad() {
  if (nowPageCount > 0) ShowPage(0);
}

void GvgBattleLogPopupView::LastPageLoad() {
  if (nowPageCount < pageMaxCount - 1) ShowPage(pageMaxCount - 1);
}

// Does not check the page, which its callers keep in range.
void GvgBattleLogPopupView::ShowPage(int page) {
  DestroyCopies(rows);
  nowPageCount = page;
  const auto& all = battleHistoryRes.history;
  const size_t first = static_cast<size_t>(page) * pageMaxDataCount;
  // The end is cut to the size of the log: with 23 entries, page 2 runs from 20 to 22.
  for (size_t i = first; i < std::min(first + pageMaxDataCount, all.size()); i++) {
    // A skipped entry still counts towards the ten, so a page can have fewer rows than that.
    if (all[i].userId == 0) continue;  // nobody's deed
    rows.push_back(AddCopy(Ref<GvgBattleLogDataWindow>(logDataWindow), content->Content().Get()));
    rows.back()->Init(all[i]);
  }
  content->SetNormalizedPosition({0, 1});
  // Players read pages from 1, so page 1 of 3 becomes "2 / 3". An empty log has a count of 0 and
  // would read "1 / 0" without its own text.
  pagerCountText->SetText(all.empty() ? "1 / 1" : std::to_string(page + 1) + " / " + std::to_string(pageMaxCount));
}

void GvgBattleUltimateSkillDetailView::Init(int ultimateSkillMstId) {
  isCreate = true;
  Log::Debug("SkillDataInput {}", ultimateSkillMstId);
  if (const auto art = ArtMstModelRepository::GetByArtId(ultimateSkillMstId); art.IsMstExist()) {
    detailView->skillNameText->SetText(art->name);
    detailView->skillDescriptionText->SetText(art.Description());
  }
  // The sheet starts a tenth too large and transparent, then shrinks to its size while it fades
  // in.
  detailView->GetObject().GetTransform().SetScale({away, away});
  Tween::Scale(detailView, 1, appearSpeed).SetEase(Ease::OutQuart);
  canvasGroup->SetAlpha(0);
  Tween::Fade(canvasGroup, 1, appearSpeed).SetEase(Ease::OutSine);
}

void GvgBattleUltimateSkillDetailView::OnUpdate() {
  if (!isCreate || Input::FirstFinger().isDown) return;
  // Cleared first, so that the next frames do not start the closing again.
  isCreate = false;
  // A short touch can end while the sheet is still opening. Those tweens are stopped so that they
  // do not pull against the closing ones.
  Tween::Kill(detailView);
  Tween::Kill(canvasGroup);
  Tween::Scale(detailView, away, appearSpeed).SetEase(Ease::OutQuart);
  Tween::Fade(canvasGroup, 0, appearSpeed).SetEase(Ease::OutSine).OnComplete([this] { GetObject().Destroy(); });
}

}  // namespace Varek::View::GvgBattle
