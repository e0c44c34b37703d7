/*
 * Puts up what surrounds a battle's result: the background picture cut into bands, the stage's
 * name, and the avatar with its weapon. SetJob only keeps the character and the card. The
 * transition in then shows the frame and dresses the avatar, and the transition out waits in a
 * task before it scales the frame to nothing.
 */
#include "game/view/quest_result/QuestResultScenery.h"

#include "engine/core/Log.h"
#include "game/asset_bundle/background/BackgroundAssetLoader.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::QuestResult {

using Card::ShowPart;

static constexpr float avatarFrameScale = 0.35f, avatarOutSeconds = 0.6f;

void QuestResultBackground::Show(const QuestStageMstModel& stage) {
  // Without a stage record nothing is loaded, and the bands stay as they are.
  if (!stage.HasQuestStageMstRecord()) return;
  // Stage 10 lies in the ending area too, but its picture is loaded as an ordinary one.
  const bool isEnding = EndingQuest::IsEndingQuestArea(stage->questAreaMstId) &&
                        !EndingQuest::IsEndingQuestStage10(stage->questStageMstId);
  load.Start(this, BackgroundAssetLoader::LoadQuestBackgroundTexture(stage->backgroundImageResourceName, isEnding),
             [this](const SpritePtr& picture) {
               if (!picture) return;
               // The shorter list sets the limit, so a sprite without a band is left alone. A band
               // from 0.25 to 0.5 becomes the part {0, 0.25, 1, 0.25}, where the last number is a
               // height and not an end.
               for (size_t i = 0; i < std::min(backgroundSprite.size(), bands->size()); i++) {
                 const auto [from, to] = bands.Get()[i];
                 backgroundSprite[i]->SetTexture(picture->texture);
                 backgroundSprite[i]->SetPart({0, from, 1, to - from});
                 ShowPart(backgroundSprite[i], true);
               }
             });
}

void QuestResultHeading::SetQuestMapNameValueView(const std::string& stageName) {
  if (stageName.empty()) return Log::Error(Card::noSuchValue);
  questResultStageNameValueText->SetText(stageName);
}

void QuestResultAvatorView::Initialize() {
  ShowPart(questResultAvator, false);
  effectQuestResultRankUp01->SetActive(false);
}

void QuestResultAvatorView::SetJob(Ptr<CharacterModel> value, Ptr<CardModel> card) {
  job = std::move(value);
  weapon = std::move(card);
}

void QuestResultAvatorView::SetOpenAvatorTransitionInView() {
  // A shrink that is still waiting would otherwise set the scale to zero after the avatar has come
  // back.
  shrinking.Stop();
  ShowPart(questResultAvator, true);
  // Needed each time, since the transition out leaves the scale at zero.
  questResultAvator->GetObject().GetTransform().SetScale({avatarFrameScale, avatarFrameScale});
  animator->SetBool("TransitionIn", true);
  animator->SetBool("TransitionOut", false);
  if (!job) return;
  const auto& avatar = questResultAvator->characterAvatar;
  avatar->Animator()->SetInteger("RoleType", 1);
  // The exchange empties job, so a second transition in stops at the check above and does not
  // initialize the avatar again.
  avatar->Initialize(std::exchange(job, {}), weapon, avatar->GetObject().GetTransform().Scale());
}

void QuestResultAvatorView::SetOpenAvatorTransitionOutView() { shrinking = StartTask(ShrinkLater()); }

Routine QuestResultAvatorView::ShrinkLater() {
  co_await Seconds(avatarOutSeconds);
  questResultAvator->GetObject().GetTransform().SetScale({0, 0});
}

}  // namespace Varek::View::QuestResult
