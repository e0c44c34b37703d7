// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/QuestPieces.h"

#include <numeric>

#include "engine/core/Log.h"
#include "engine/motion/Tween.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/quest_battle/QuestBattleModel.h"

namespace Varek::View::QuestOutBattle {

// Separate pieces for quest screens that share no state: a blur, a boost entry with a countdown, a
// choice of backgrounds and a wave bar. The blur works out its weights once on creation and uses
// the same material for each picture. The boost entry goes back to its off button when its timer
// runs out, and the wave bar reads the current battle afresh at each update.
void QuestGaussImageEffectView::OnCreate() {
  auto gaussWeight = QuestGaussianBlurEffectView::CalcWeight(dispersion * dispersion, samplingNum);
  // The weights serve both sides of the middle, so dividing by twice their sum makes the two sides
  // together add up to 1. Weights of 3 and 1 would give 8 here and become 0.375 and 0.125, which
  // is 0.5 for a side.
  const float both = 2 * std::accumulate(gaussWeight.begin(), gaussWeight.end(), 0.0f);  // the middle counts twice
  for (float& weight : gaussWeight) weight /= both;
  // The first 4 of the 8 samples go into _GaussParam0 and the rest into _GaussParam1, so a change
  // of samplingNum has to be matched in the shader.
  const auto half = gaussWeight.begin() + samplingNum / 2;
  material = Material::Of("Custom/GaussWeights");
  material->SetVector("_GaussParam0", {gaussWeight.begin(), half});
  material->SetVector("_GaussParam1", {half, gaussWeight.end()});
}

void QuestGaussImageEffectView::OnRenderImage(EffectChain& chain) {
  chain.Blit(chain.CopyOfPicture(), nullptr, material.get());
}

void QuestBoost::SetIsQuestBoostView(const Ptr<BoostItemModel>& boost) {
  // The order matters, as the null check protects the two calls after it. A boost that is missing,
  // has no master data or is not running gives the off state.
  if (!boost || !boost->ItemMstModel() || !boost->IsBoost()) return SetDefaultData();
  ShowButton(true);
  questBoostTime->Start(boost->BoostItemDataModel().RemainTime().TotalSeconds(), {this, &QuestBoost::SetDefaultData});
}

void QuestBoost::SetDefaultData() {
  ShowButton(false);
  questBoostTime->Reset();
}

void QuestBoost::ShowButton(bool isOn) {
  questBoostOnButton->GetObject().SetActive(isOn);
  questBoostOffButton->GetObject().SetActive(!isOn);
}

void QuestMenuBackGround::SetQuestMenuBackGroundView(int backGroundType) {
  // An index outside the list, such as -1, switches all the backgrounds off.
  for (int i = 0; i < std::ssize(questMenuBackGroundList); i++)
    questMenuBackGroundList[i]->SetActive(i == backGroundType);
}

}  // namespace Varek::View::QuestOutBattle

namespace Varek::View::QuestBattle {

using Model::QuestBattle::QuestBattleModelRepository;

static constexpr float ProgressTime = 2;

void QuestBattleWaveProgressListView::UpdateProgress() {
  const auto battle = QuestBattleModelRepository::FindCurrent();
  Log::Debug("questDataId {}", battle.QuestDataId());
  Log::Debug("questWaveMstId {}", battle.CurrentWaveMstId());
  headerTopWaveText->SetText(
      fmt::format("{} {}/{}", LocalizationManager::Localize(923317), battle.CurrentWaveNum(), battle.TotalWaveNum()));
  // The conversion comes before the division, so wave 1 of 4 gives 0.25 and not 0. The max keeps a
  // battle with no waves from dividing by zero.
  const float share =
      static_cast<float>(battle.CurrentWaveNum()) / static_cast<float>(std::max(1, battle.TotalWaveNum()));
  Tween::Property(progressCurrentImage, &Image::FillAmount, &Image::SetFillAmount, share, ProgressTime);
  // Uses the same share and time as the bar, so the two move in step: at 0.25 of a bar 400 wide,
  // the marker goes to 100.
  Tween::MoveX(currentMarkerImage, share * progressCurrentImage->GetObject().GetTransform().Size().x, ProgressTime);
}

}  // namespace Varek::View::QuestBattle
