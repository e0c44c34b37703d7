/*
 * Presents the best player of a match, with guild names, remaining time and a chat that lies over
 * the page. Initialize fills the texts and waits for the figure; EffectStart then reveals it. The
 * two share isCelebrated, since the figure may arrive before or after the celebration begins.
 */
#include "game/view/voz_mvp_award/VozMvpAwardView.h"

#include <algorithm>

#include "common/asset_bundles/AssetBundleManager.h"
#include "common/util/ColorUtil.h"
#include "common/util/DateUtil.h"
#include "game/global/language/TextKey.h"
#include "game/util/PlayerText.h"

namespace Varek::View::VozMvpAward {

Routine VozMvpAwardView::Initialize(const GetGvgMvpDataRes& mvpDataRes, Ptr<CharacterModel> spineCharacterModel,
                                    bool isChatButtonBadgeEnabled) {
  guildNameTextA->SetText(WithoutEffect(mvpDataRes.guildData.guildNameA));
  guildNameTextB->SetText(WithoutEffect(mvpDataRes.guildData.guildNameB));
  mvpGuildNameText->SetText(WithoutEffect(mvpDataRes.MvpGuildName()));
  mvpUserNameText->SetText(WithoutEffect(mvpDataRes.mvpUserData.userName));
  chatButton->SetBadgeEnabled(isChatButtonBadgeEnabled);
  SetChatVisible(false);
  co_await CreateCharacterSpine(std::move(spineCharacterModel));
}

Routine VozMvpAwardView::CreateCharacterSpine(Ptr<CharacterModel> model) {
  characterSpine->SetDeleteWhenDisable(false);
  // The callback asks for isCelebrated when it runs and not when it is made: a figure that is
  // early stays hidden until the fade, and one that is late shows at once.
  characterSpine->SetSpine(std::move(model), false, false, {},
                           [this] { characterSpine->CharacterSpineManager()->SpineObject()->SetActive(isCelebrated); });
  // The wait also ends when patience is over, so a figure that doesn't load can't hold up the
  // page.
  co_await Until([this] { return !characterSpine->IsLoading() || AssetBundleManager::IsPatienceOver(); });
}

// --- The celebration

Routine VozMvpAwardView::EffectStart(bool isFirst, Callback<> firstCallback) {
  // The pause is used twice: the figure starts to fade in after 0.15 seconds, and the particles
  // follow at 0.3.
  constexpr double pause = 0.15;
  co_await Seconds(pause);
  StartFadeInSpine();
  co_await Seconds(pause);
  particleEffect->GetObject().SetActive(true);
  if (!isFirst) co_return;
  glareEffect->GetObject().SetActive(true);
  if (firstCallback) firstCallback();
}

void VozMvpAwardView::StartFadeInSpine() {
  // Set before the check below, so that a figure still missing is left to the callback in
  // CreateCharacterSpine, which shows it without a fade.
  isCelebrated = true;
  const auto character = characterSpine->CharacterSpineManager();
  if (!character || character->Materials().empty()) return;
  character->SpineObject()->SetActive(true);
  constexpr Color unseen{1, 1, 1, 0};
  const auto fade = [this](const Color& color) { characterSpine->SetShaderMaterialsColor(color); };
  // The figure is active by now, so it is made transparent here and doesn't rely on when the task
  // first runs.
  fade(unseen);
  StartTask(ColorUtil::FadeAction(fade, unseen, Color::White(), 0, 0.5));
}

void VozMvpAwardView::SetRemainingText(double remainingTime) {
  constexpr TextKey untilTheEnd{52375}, enjoyTheChat{52423};
  // A time that has run out is held at zero: -3 is shown as 0.
  const std::string text =
      untilTheEnd() + " " + DateUtil::ReturnRemainTimeString(std::max(remainingTime, 0.0), false, true);
  remainingTimeText->SetText(text);
  chatGroupParts->chatRemainingTimeText->SetText(enjoyTheChat() + "\n" + text);
}

// --- The chat

void VozMvpAwardView::OnShowChat() {
  chatButton->SetBadgeEnabled(false);
  SetChatVisible(true);
}

void VozMvpAwardView::SetChatVisible(bool isVisible) {
  // The group stays active while unseen, so it must also let touches through, or the hidden chat
  // would block the page.
  chatGroupParts->SetAlpha(isVisible ? 1 : 0);
  chatGroupParts->SetBlocksTouches(isVisible);
}

}  // namespace Varek::View::VozMvpAward
