/*
 * Lists the areas that are open at the moment and takes the player on to choosing members for one
 * of them. Open filters and sorts the areas once, and ShowAreas makes one list entry for each. The
 * change button switches the view of all entries together. A tap looks its area up in the same
 * list and checks the time again before the move.
 */
#include "game/controller/common/BaseController.h"
#include "game/controller/nightmare_search/NightmareSearchMemberSelectController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/model/nightmare_search/NightmareSearchDataModel.h"
#include "game/view/common/Copies.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/nightmare_search/NightmareSearchAreaParts.h"

namespace Varek::Controller::NightmareSearch {

using namespace Model::NightmareSearch;
using namespace View::NightmareSearch;

// Where the player picks the area for a new party.
class NightmareSearchAreaSelectController : public BaseController, public INightmareSearchAreaSelectEventHandler {
 public:
  // The views are numbered 0 to 2 and cast to NightmareSearchAreaViewType, so this must fit the
  // values of that enum.
  static constexpr int areaViewMaxNum = 3;

  bool IsAutoTransition() const override { return false; }
  BackType ViewBackType() const override { return BackType::NightmareSearch; }
  void OnChangeAreaView() override;
  void OnSelectArea(int nightmareSearchMstId) override;

 protected:
  void OnStart() override { StartTask(Open()); }

 private:
  Routine Open();
  void ShowAreas();

  WIRED(TransitionSceneBackButton, backButton);
  WIRED(Text, titleText);
  WIRED(NightmareSearchAreaChangeViewButton, changeViewButton);
  WIRED(ScrollView, searchAreaListViewList);
  WIRED(Text, noDataText);
  WIRED_TEMPLATE(NightmareSearchAreaParts, searchAreaPartsPrefab);

  // Filtered and sorted by Open; OnSelectArea accepts only areas found in here.
  std::vector<NightmareSearchMstModel> nightmareSearchMstModelItr;
  // In the same order as the models above, one entry for each.
  std::vector<Ref<NightmareSearchAreaParts>> searchAreaList;
  int areaViewNum = 0;
};

SCENE("NightmareSearchAreaSelect", NightmareSearchAreaSelectController);

Routine NightmareSearchAreaSelectController::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  BgmManager::PlayCommon();
  nightmareSearchMstModelItr = NightmareSearchMstModelRepository::GetAll();
  std::erase_if(nightmareSearchMstModelItr, [](const auto& area) { return area->isOutOfTime != 0; });
  // The lowest priority value comes first, and equal ones keep the repository's order: 2, 1, 1
  // becomes the two 1s as they stood, then the 2.
  std::ranges::stable_sort(nightmareSearchMstModelItr, {}, [](const auto& area) { return area->priority; });
  ShowAreas();
  // Has to follow ShowAreas, which fills the list it looks at.
  noDataText->GetObject().SetActive(searchAreaList.empty());
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

// Adds entries without removing earlier ones, so a second call would show each area twice.
void NightmareSearchAreaSelectController::ShowAreas() {
  const auto searches = NightmareSearchDataModelRepository::GetAll();
  // One limit for the player, handed to every area alike. Without a user record it comes from a
  // blank one.
  const int slots = UserNightmareSearchDataModelRepository::Get().OrBlank().maxNightmareSearchNum;
  const auto pickups = NightmareSearchRewardPickupMstModelRepository::GetAll();
  for (const auto& area : nightmareSearchMstModelItr) {
    const int id = area->nightmareSearchMstId;
    // How many of the player's searches belong to this area; 0 if there are none.
    const auto searching =
        std::ranges::count(searches, id, [](const auto& search) { return search.nightmareSearchMstId; });
    std::vector<NightmareSearchRewardPickupMstModel> rewards;
    // An area without pickups still gets its entry, with an empty list of rewards.
    std::ranges::copy_if(pickups, std::back_inserter(rewards),
                         [=](const auto& pickup) { return pickup->nightmareSearchMstId == id; });
    const auto& entry =
        searchAreaList.emplace_back(AddCopy(searchAreaPartsPrefab, searchAreaListViewList->Content().Get()));
    entry->Initialize(area, static_cast<int>(searching), slots,
                      NightmareSearchTermsMstModelRepository::GetByNightmareSearchMstId(id), rewards);
    entry->ChangeAreaView(NightmareSearchAreaViewType::Title);
  }
}

void NightmareSearchAreaSelectController::OnChangeAreaView() {
  // Goes 0, 1, 2 and back to 0.
  areaViewNum = (areaViewNum + 1) % areaViewMaxNum;
  for (const auto& area : searchAreaList) area->ChangeAreaView(static_cast<NightmareSearchAreaViewType>(areaViewNum));
}

void NightmareSearchAreaSelectController::OnSelectArea(int nightmareSearchMstId) {
  const auto area = std::ranges::find(nightmareSearchMstModelItr, nightmareSearchMstId,
                                      [](const auto& one) { return one->nightmareSearchMstId; });
  // An id that isn't in the list is ignored.
  if (area == nightmareSearchMstModelItr.end()) return;
  // The list was filtered when the screen opened, and an area's time may have run out since. The
  // player then gets a message and stays here.
  if (area->IsOutOfRealTime())
    return OnShowPopup(CommonOKPopupName,
                       GeneralPopupView::InitData{.description = LocalizationManager::LocalizeScript(
                                                      "派遣エリアが解放されていないため\n派遣できませんでした")});
  // Only the id is handed over, not the model.
  OnTransitionSceneStart("NightmareSearchMemberSelect",
                         NightmareSearchMemberSelectController::InitialData{nightmareSearchMstId});
}

}  // namespace Varek::Controller::NightmareSearch
