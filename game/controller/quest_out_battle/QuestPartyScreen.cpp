/*
 * Holds the steps that the screens around a battle share: their popups, the choice of an arc's
 * background and the way to a card's details. Each popup goes through OnShowPopup with initial
 * data of its own type, and the answer to a question comes back through the callback given to Ask.
 * Nothing is stored here; the selected arc and the player's tickets are read anew at each call.
 */
#include "game/controller/quest_out_battle/QuestPartyScreen.h"

#include <algorithm>

#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/event_handler/card/CardDetailInitialData.h"
#include "game/model/card/CardModelRepository.h"
#include "game/view/common/object/CommonObjectDetailPopup.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/quest_out_battle/SkipTicketConfirmPopupView.h"

namespace Varek::Controller::QuestOutBattle {

void QuestPartyScreen::OnClickQuestBossDetailPopupButton(const Model::QuestBattle::QuestEnemyMstModel& enemy) {
  OnShowPopup(QuestOutBattleDefine::popupNameAsQuestStageBossEnemyPopup,
              QuestStageBossEnemyConfirmPopup::InitialData{enemy});
}

// Relies on the order of the enum's values. With None, or with an arc later than last, the
// background stays as it is.
void QuestPartyScreen::UseBackgroundOfArcUpTo(QuestMapGroupType last) {
  const auto arc = SelectedData().QuestMapGroupType();
  if (arc > QuestMapGroupType::None && arc <= last) SetViewBackType(GetQuestBackgroundType());
}

void QuestPartyScreen::Tell(const std::string& text) {
  OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = text});
}

void QuestPartyScreen::Ask(const std::string& text, Callback<> onYes) {
  OnShowPopup(CommonQuestionPopupName, GeneralPopupView::InitData{.description = text, .okAct = std::move(onYes)});
}

// Card id 0 stands for no card: nothing opens, and the caller is told that its screen stays.
bool QuestPartyScreen::ShowCard(int cardMstId, int cardDataId, bool isLimitStory) {
  if (cardMstId == 0) return false;
  const auto card = CardModelRepository::GetCardModel(cardMstId);
  const auto type = static_cast<CardType>(card->Master().OrBlank().cardType);
  // Only weapons, protectors and arts move on to the detail screen. Any other type is shown in a
  // popup over the caller, hence false.
  if (type != CardType::Weapon && type != CardType::Protector && type != CardType::Art) {
    OnShowPopup("CommonObjectDetailPopup", CommonObjectDetailPopup::InitData{.cardModel = card});
    return false;
  }
  OnAliveTransitionSceneStart(
      "CardDetail",
      CardDetailInitialData{.cardMstId = cardMstId, .cardDataId = cardDataId, .isLimitStory = isLimitStory});
  return true;
}

bool QuestPartyScreen::HoldsSkipTicket() {
  return std::ranges::any_of(Extension::GetItemDataModel(Extension::GetSkipTicketItemMstData()),
                             [](const auto& tickets) { return tickets.OrBlank().num > 0; });
}

void QuestPartyScreen::ShowSkipTickets(Ptr<UserModel> user, int stamina, QuestStageStatueType status,
                                       const QuestStageMstModel& stage, bool isJoinBattle) {
  // Both lists given to the popup come from this one, so an entry of the player's data belongs to
  // the master at the same index.
  const auto tickets = Extension::GetSkipTicketItemMstData();
  OnShowPopup("SkipTicketConfirmPopup",
              SkipTicketConfirmPopupView::InitialData{std::move(user), Extension::GetItemDataModel(tickets), tickets,
                                                      stamina, status, stage->isSkip != 0, isJoinBattle});
}

}  // namespace Varek::Controller::QuestOutBattle
