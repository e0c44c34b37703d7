#include "game/view/quest_battle/QuestBattleArtListView.h"

#include "game/manager/quest_battle/QuestBattleUiManager.h"
#include "game/model/quest_battle/QuestBattleUserArtModel.h"
#include "game/net/quest_battle/QuestBattleApi.h"
#include "game/view/common/Copies.h"

namespace Varek::View::QuestBattle {

using Arts = Model::QuestBattle::QuestBattleUserArtModelRepository;

namespace {
constexpr float RewindTime = 0.1f;
}

void QuestBattleArtListView::ArtListRefresh() {
  ResetList();
  GetArtData();
}

void QuestBattleArtListView::SkillListRefresh() { uiManager->DeckAllRefresh(); }

void QuestBattleArtListView::ResetList() {
  DestroyCopies(artCardList);
  Tween::MoveX(artButtonGroup->Content(), 0, RewindTime).SetEase(Ease::InOutQuint);
}

void QuestBattleArtListView::GetArtData() {
  QuestBattleApi::GetArtList(Guarded(this,
                                     [this](const auto& answer) {
                                       isOwnSummoned = answer.useArtInfo.isArtAlreadyUse;
                                       noArt->GetObject().SetActive(answer.userArt.empty());
                                       AddButtons();
                                     }),
                             QuestBattleApi::ShowErrors);
}

void QuestBattleArtListView::AddButtons() {
  DestroyCopies(artCardList);  // two answers may have been on their way
  for (const auto& art : Arts::FindAll()) {
    if (art.cardMstId() <= 0) continue;
    artCardList.push_back(AddCopy(Ref<QuestBattleShowConfirmArtButton>(artButton), artButtonGroup->Content().Get()));
    artCardList.back()->Init(art.artMstId(), uiManager->GetDeckArtAsset(art.cardMstId()), std::to_string(art.useSp()));
    artCardList.back()->SetArtButton(isNowOnSummon, isOwnSummoned, art.isGuildAlreadyUsed());
  }
}

// The timer calls in every frame of a summon.
void QuestBattleArtListView::UpdateArtCardStatus(bool isBlocked, bool isRefresh) {
  if (std::exchange(isNowOnSummon, isBlocked) != isBlocked) MarkButtons();
  if (!isRefresh) return;
  QuestBattleApi::GetArtList(Guarded(this,
                                     [this](const auto& answer) {
                                       isOwnSummoned = answer.useArtInfo.isArtAlreadyUse;
                                       MarkButtons();
                                     }),
                             QuestBattleApi::ShowErrors);
}

void QuestBattleArtListView::MarkButtons() {
  for (const auto& button : artCardList)
    button->SetArtButton(isNowOnSummon, isOwnSummoned, Arts::FindById(button->ArtMstId()).isGuildAlreadyUsed());
}

void QuestBattleArtListView::ClosePopup() {
  for (const auto& button : artCardList) button->Close();
}

}  // namespace Varek::View::QuestBattle
