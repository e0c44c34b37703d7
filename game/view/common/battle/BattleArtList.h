#pragma once
#include "engine/core/Log.h"
#include "engine/motion/Tween.h"
#include "engine/ui/control/ScrollView.h"
#include "game/model/quest_battle/QuestBattleUserArtModel.h"
#include "game/view/common/Copies.h"
#include "game/view/common/battle/BattleArtViews.h"
#include "game/view/common/battle/BattleControls.h"

namespace Varek::View::Common {

// A battle's display, as the list of arts needs it.
class IArtListHud {
 public:
  virtual SpritePtr GetDeckArtAsset(int cardMstId) const = 0;
  virtual void DeckAllRefresh() = 0;

 protected:
  ~IArtListHud() = default;
};

// The row of the player's arts, which takes turns with the hand. It is fetched each time it is opened. Each kind of
// battle says where its arts come from.
template <class ConfirmButton>
class BattleArtList : public ArtListViewBase, public IArtListTabs {
 public:
  void Init(Ref<IArtListHud> value) { uiManager = std::move(value); }
  void ArtListRefresh() override {
    ResetList();
    GetArtData();
  }
  void SkillListRefresh() override { uiManager->DeckAllRefresh(); }
  void ResetList() {
    constexpr float rewindTime = 0.1f;
    DestroyCopies(artCardList);
    Tween::MoveX(artButtonGroup->Content(), 0, rewindTime).SetEase(Ease::InOutQuint);
  }
  void GetArtData() {
    Ask([this](bool hasArts) {
      noArt->GetObject().SetActive(!hasArts);
      AddButtons();
    });
  }
  // The timer calls in every frame of a summon.
  void UpdateArtCardStatus(bool artBlock, bool isRefresh) override {
    if (std::exchange(isNowOnSummon, artBlock) != artBlock) MarkButtons();
    if (isRefresh) Ask([this](bool) { MarkButtons(); });
  }
  void ClosePopup() {
    for (const auto& button : artCardList) button->Close();
  }

 protected:
  using Art = Model::QuestBattle::QuestBattleUserArtModel;
  using OnArts = std::function<void(bool isOwnSummoned, bool hasArts)>;

  virtual void Fetch(OnArts onArts) = 0;
  virtual std::vector<Art> Arts() const = 0;

 private:
  WIRED(ScrollView, artButtonGroup);
  WIRED_TEMPLATE(ConfirmButton, artButton);
  WIRED(Text, noArt);
  Ref<IArtListHud> uiManager;
  std::vector<Ref<ConfirmButton>> artCardList;
  bool isNowOnSummon{}, isOwnSummoned{};

  void Ask(std::function<void(bool hasArts)> show) {
    Fetch(Guarded(this, [this, show = std::move(show)](bool isSummoned, bool hasArts) {
      isOwnSummoned = isSummoned;
      show(hasArts);
    }));
  }
  void AddButtons() {
    DestroyCopies(artCardList);  // two answers may have been on their way
    for (const Art& art : Arts()) {
      if (art.cardMstId() <= 0) continue;
      artCardList.push_back(AddCopy(Ref<ConfirmButton>(artButton), artButtonGroup->Content().Get()));
      artCardList.back()->Init(art.artMstId(), uiManager->GetDeckArtAsset(art.cardMstId()),
                               std::to_string(art.useSp()));
    }
    MarkButtons();
  }
  void MarkButtons() {
    for (const Art& art : Arts()) {
      bool isListed = false;
      for (const auto& button : artCardList) {
        if (button->ArtMstId() != art.artMstId()) continue;
        isListed = true;
        button->SetArtButton(isNowOnSummon, isOwnSummoned, art.isGuildAlreadyUsed());
      }
      if (!isListed) Log::Debug("ArtList doesn't contains artMstId {}", art.artMstId());
    }
  }
};

}  // namespace Varek::View::Common
