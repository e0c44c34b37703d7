/*
 * Declares the page on which a merge is confirmed, together with its execute and skip buttons. The
 * page is put together by SkillGrowthPage from the card frame, the status panels, the material and
 * the execute button, and adds only what depends on the kind of card. The buttons reach the page's
 * owner through ICardMergeExecuteEventHandler.
 */
#pragma once
#include "game/event_handler/card/GrowthEvents.h"
#include "game/view/card_merge/BaseCardFrame.h"
#include "game/view/card_merge/CardMergeMaterial.h"
#include "game/view/card_merge/GrowthPage.h"
#include "game/view/card_merge/GrowthPanels.h"

namespace Varek::View::CardMerge {

// The handler's method is a template argument, so a button needs no code of its own.
class CardMergeExecuteButton : public ClickButton<&ICardMergeExecuteEventHandler::OnExecute> {};
class CardMergeSkipButton : public ClickButton<&ICardMergeExecuteEventHandler::OnEffectSkip> {};

class CardMergeConfirmView : public SkillGrowthPage<BaseCardFrame, CardMergeStatus, CardMergeSkillStatus,
                                                    CardMergeMaterial, CardMergeExecuteButton> {
 public:
  void Initialize(CardType cardType, bool isSetMaterial);
  void SetCardMergeViewType(CardType cardType);
  // Can be called alone when the material changes, without setting the kind of card again.
  void SetCardMergeButton(bool isSetCardMerge) { executeButton->SetInteractable(isSetCardMerge); }

 private:
  WIRED_OPTIONAL(SceneObject, extraMissionNaviParentParts);  // a mission's finger, which points at weapons only
};

}  // namespace Varek::View::CardMerge

namespace Varek {
using View::CardMerge::CardMergeConfirmView;
using View::CardMerge::CardMergeExecuteButton;
using View::CardMerge::CardMergeSkipButton;
}  // namespace Varek
