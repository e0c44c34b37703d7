/*
 * Makes and removes the labels of a battle: values, skill names, chat bubbles and notices of arts.
 * Values fade or wait and are then destroyed through RemoveAfter. A skill name or a notice
 * replaces the one before it, and bubbles are kept one to a speaker. Stamps and notices wait for a
 * picture, so the state they depend on is tested after the wait.
 */
#include "game/view/common/battle/status/BattleLabels.h"

#include "engine/ui/looks/SpriteSource.h"
#include "game/asset_bundle/character/CharacterAssetLoader.h"
#include "game/asset_bundle/chat/ChatAssetLoader.h"
#include "game/view/common/battle/BattleCardLooks.h"

namespace Varek::View::Common {

namespace {
constexpr float showDamageDuration = 0.4f, showDamageDelay = 0.6f, showMissDuration = 3;
constexpr float doPunchScaleDuration = 0.2f, doPunchScaleElasticy = 1, Rise = 20, BubbleTime = 0.2f;
constexpr int doPunchScaleVibrate = 3;
}  // namespace

// The lambda holds a bare reference to the label, so Guarded is given the label along with it.
void BattleLabels::RemoveAfter(Tween tween, Component& label) {
  tween.OnComplete(Guarded(&label, [&label] { label.GetObject().Destroy(); }));
}

void BattleLabels::ActionValueMove(Value& label, float timeFactor, std::optional<float> leapFactor) {
  // One factor stretches both times: with 0.5 the value stays for 0.3 s, then fades for 0.2 s.
  const float duration = showDamageDuration * timeFactor, delay = showDamageDelay * timeFactor;
  // Without a leap factor the value just fades. With one it needs a text: the label punches at
  // once, and the text rises by 20 in step with the fade.
  if (leapFactor) {
    const auto text = label.ActionValueText();
    Tween::Punch(label, {1, 1}, doPunchScaleDuration * *leapFactor, doPunchScaleVibrate, doPunchScaleElasticy)
        .SetEase(Ease::InOutElastic);
    Tween::MoveY(text, text->GetObject().GetTransform().AnchoredPosition().y + Rise, duration).SetDelay(delay);
  }
  RemoveAfter(Tween::Fade(label, 0, duration).SetDelay(delay), label);
}

void BattleLabels::MissSpriteMove(Value& label) {
  // The picture fades towards full opacity, not away; the tween's end after 3 s is what removes
  // the label.
  RemoveAfter(Tween::Fade(label.ActionValueImage(), 1, showMissDuration), label);
}

void BattleLabels::SetBuffSprite(BattleBuffView& label, ActionFlag type, int value) {
  // The distance from AttackBuff is the index into the sprite lists, so the flags must keep the
  // same order as the sprites. For a value of 0 the index goes unused.
  const int buff = static_cast<int>(type) - static_cast<int>(ActionFlag::AttackBuff);
  if (value == 0) return label.SetNoAffectSprite();
  if (value > 0)
    label.SetBuffSprite(buff);
  else
    label.SetDebuffSprite(buff);
}

void BattleLabels::ShowSkillName(const Ref<SkillNamePopup>& original, const std::string& skillName,
                                 const std::string& frame) {
  if (shownSkillName) shownSkillName->GetObject().Destroy();  // they share one place
  shownSkillName = Show(original);
  shownSkillName->SetName(skillName);
  shownSkillName->SetImage(SpriteSource::Find(frame));
}

void BattleLabels::KeepBubble(const SceneObject* speaker, Component& bubble) {
  // For a new speaker the lookup makes an empty entry, and there is nothing to destroy.
  if (const auto last = std::exchange(bubbles[speaker], &bubble.GetObject())) last->Destroy();
  // At scale 0 the bubble can't be seen until it is opened: by a tween in AddBubble, in one step
  // in FillStamp.
  bubble.GetObject().GetTransform().SetScale({0, 0});
}

Ref<ChatTextView> BattleLabels::AddBubble(const SceneObject* speaker, const Ref<ChatTextView>& original,
                                          const std::string& text, bool isPin) {
  const auto bubble = Show(original);
  KeepBubble(speaker, *bubble);
  bubble->ChatText()->SetText(text);
  bubble->SetPinImage(isPin);
  Tween::Scale(bubble, 1, BubbleTime).SetEase(Ease::InQuad);
  return bubble;
}

Ref<ChatStampView> BattleLabels::AddStamp(const SceneObject* speaker, const Ref<ChatStampView>& original,
                                          const Model::Chat::ChatStampMstModel& stamp) {
  const auto bubble = Show(original);
  KeepBubble(speaker, *bubble);
  // The caller gets the bubble without waiting for its picture, so it may still be at scale 0.
  StartTask(FillStamp(bubble, stamp));
  return bubble;
}

Routine BattleLabels::FillStamp(Ref<ChatStampView> bubble, Model::Chat::ChatStampMstModel stamp) {
  const auto picture = co_await ChatAssetLoader::LoadStampSprite(stamp);
  // A newer bubble of the same speaker may have replaced this one during the load.
  if (!bubble) co_return;
  // Without a picture the bubble opens all the same, with the sprite it already has.
  if (picture) bubble->Stamp()->SetSprite(picture);
  bubble->GetObject().GetTransform().SetScale({1, 1});
}

Routine BattleLabels::ShowArtUse(Ref<NightmareTextCutinView> original, bool isNew, Model::Art::ArtMstModel art,
                                 std::string playerName, Ptr<Model::Character::CharacterModel> job) {
  const auto icon = co_await CharacterAssetLoader::LoadCharacterIconSprite(job);
  // Tested after the wait, so if two notices load at once, the one that finishes later replaces
  // the other.
  if (shownArtUse) shownArtUse->DeleteObject();  // a quick art begins while its call is still told
  shownArtUse = Show(original);
  if (isNew)
    shownArtUse->InitStart(playerName, art->name, icon);
  else
    shownArtUse->InitAffect(playerName, art->name, Battle::ShortDescription(art.Description()), icon);
}

}  // namespace Varek::View::Common
