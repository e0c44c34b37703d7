#pragma once
#include "engine/motion/Particles.h"
#include "engine/ui/CanvasGroup.h"
#include "game/event_handler/voz_mvp_award/IVozMvpAwardEventHandler.h"
#include "game/net/voz_mvp_award/VozMvpAwardRecords.h"
#include "game/view/chat/VOZChatTopView.h"
#include "game/view/common/figure/CharacterSpineShaderView.h"

namespace Varek::View::VozMvpAward {

using EventHandler::VozMvpAward::IVozMvpAwardEventHandler;
using Net::Http::VozMvpAward::GetGvgMvpDataRes;

class VozMvpAwardChatButton : public ClickButton<&IVozMvpAwardEventHandler::OnClickVozMvpAwardChatButton> {
 public:
  void SetBadgeEnabled(bool isEnabled) { badgeImage->GetObject().SetActive(isEnabled); }

 private:
  WIRED(Image, badgeImage);
};
class VozMvpAwardChatCloseButton : public ClickButton<&IVozMvpAwardEventHandler::OnClickVozMvpAwardChatCloseButton> {};
class VozMvpAwardRankingButton : public ClickButton<&IVozMvpAwardEventHandler::OnClickVozMvpAwardRankingButton> {};

// The best player of a match in large, and the chat with their guild, which covers the page while it is open.
class VozMvpAwardView : public Component {
 public:
  // Until the character is there, or can't be shown.
  Routine Initialize(const GetGvgMvpDataRes& mvpDataRes, Ptr<CharacterModel> spineCharacterModel,
                     bool isChatButtonBadgeEnabled);
  // The character appears. The first time it does so in splendour, and the callback runs.
  Routine EffectStart(bool isFirst, Callback<> firstCallback);
  void SetRemainingText(double remainingTime);  // seconds

  void OnShowChat();
  void OnHideChat() { SetChatVisible(false); }
  Ref<VOZChatTopView> ChatTop() const { return chatGroupParts->vozChatTop; }

 private:
  struct ChatGroup : CanvasGroup {
    WIRED(Text, chatRemainingTimeText);
    WIRED(VOZChatTopView, vozChatTop);
    WIRED(VozMvpAwardChatCloseButton, chatCloseButton);
  };

  Routine CreateCharacterSpine(Ptr<CharacterModel> model);
  void StartFadeInSpine();
  void SetChatVisible(bool isVisible);

  WIRED(Text, guildNameTextA);
  WIRED(Text, guildNameTextB);
  WIRED(Text, remainingTimeText);
  WIRED(Particles, glareEffect);
  WIRED(Common::CharacterSpineShaderView, characterSpine);
  WIRED(Particles, particleEffect);
  WIRED(Text, mvpGuildNameText);
  WIRED(Text, mvpUserNameText);
  WIRED(VozMvpAwardChatButton, chatButton);
  WIRED(VozMvpAwardRankingButton, rankingButton);
  WIRED(ChatGroup, chatGroupParts);
  bool isCelebrated = false;
};

}  // namespace Varek::View::VozMvpAward
