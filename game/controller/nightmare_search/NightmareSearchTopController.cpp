/*
 * Shows the searches of the player, opens new slots for coins, collects finished searches and
 * sends the same party out again. Open waits for Load to fetch searches, user and cards, and only
 * then fills the main view. A finished search goes from OnShowResultPopup through Finish and a
 * movie to ShowResult, with the answer kept in getFinishNightmareSearchRes between these steps.
 * From the result the player either completes or restarts, and both end in Reload, which opens the
 * screen again. The masks raised on the way have to be lowered on each path.
 */
#include "game/controller/nightmare_search/NightmareSearchTopController.h"

#include "common/manager/sound/SoundManager.h"
#include "game/config/LoadedConfig.h"
#include "game/config/nightmare_search/NightmareSearchDefine.h"
#include "game/controller/tutorial/MiniTutorialControllerExtension.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/manager/common/MovieResourceManager.h"
#include "game/manager/local_push/LocalPushManager.h"
#include "game/model/card/CardModelRepository.h"
#include "game/net/coin/CoinApi.h"
#include "game/net/config/GetConfigRes.h"
#include "game/net/nightmare_search/NightmareSearchApi.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/common_canvas/BackCanvas.h"
#include "game/view/nightmare_search/NightmareSearchPopups.h"
#include "game/view/nightmare_search/NightmareSearchResultPopupView.h"

namespace Varek::Controller::NightmareSearch {

SCENE("NightmareSearchTop", NightmareSearchTopController);

using namespace Model::NightmareSearch;
using namespace View::NightmareSearch;
using Config::NightmareSearchDefine;
using Net::Http::NightmareSearch::NightmareSearchApi;

// With data of another type the flag stays false and no notifications are added.
void NightmareSearchTopController::Initialize(const BaseInitialData& data) {
  if (const auto* given = data.As<InitialData>()) isWhenStartNightmareSearchTransition = given->isStartNightmareSearch;
}

// After a failed load the screen moves in all the same, so that the player can leave it.
Routine NightmareSearchTopController::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  BgmManager::PlayCommon();
  if (co_await Load()) {
    // Only for a party that has just left, and after Load, so a failed load adds none.
    if (isWhenStartNightmareSearchTransition) LocalPushManager::Instance().AddNightmareSearchFinishLocalNotifications();
    configModel = LoadedConfig::Get<Data::NightmareSearch::NightmareSearchConfigValue>();
    nightmareSearchMstModelItr = NightmareSearchMstModelRepository::GetAll();
    userNightmareSearchDataModel = UserNightmareSearchDataModelRepository::Get();
    mainView->SetUI(nightmareSearchDataModelItr, userNightmareSearchDataModel, searchCountLimit);
    if (const auto due = MiniTutorialControllerExtension::SetupMiniTutorial(MiniTutorialType::NightmareSearch))
      OnShowPopup(MiniTutorialPopupName, *due);
  }
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

// All at once; of several errors the player is told the first.
RoutineOf<bool> NightmareSearchTopController::Load() {
  const auto show = ShowErrors([this] { OnTransitionSceneStart(SceneType::Mypage); });
  // The three calls each get this handler. The flag sits behind a shared pointer, so its copies
  // share it: if user and cards both fail, the first sets it and shows its message, and the second
  // finds it set and stays silent.
  const ApiErrors onError = [show, isTold = std::make_shared<bool>()](const std::vector<BriscResError>& errors) {
    if (!std::exchange(*isTold, true)) show(errors);
  };
  const auto loading = NightmareSearchApi::GetNightmareSearchData({}, onError);
  const auto user = co_await UserModelRepository::GetUserData(onError);
  const auto cards = co_await CardModelRepository::GetCardModelList(onError);
  const auto searches = co_await loading;
  // Checked only after all three waits are over, and before any member is filled, so a failed load
  // leaves the lists empty.
  if (!searches || !user || !cards) co_return false;
  nightmareSearchDataModelItr = NightmareSearchDataModelRepository::GetAllByRecord(searches->nightmareSearchDataList);
  searchCountLimit = searches->searchCountLimit;
  // Keeps cards that are out on a search too, because OnShowTeamConfirmPopup looks up their
  // members here.
  std::ranges::copy_if(*cards, std::back_inserter(nightmareCardModelItr),
                       [](const auto& card) { return card->CardType() == CardType::Art; });
  co_return true;
}

// --- Slots

void NightmareSearchTopController::OnShowSpaceBuyPopupPopup() {
  OnShowPopup(
      NightmareSearchDefine::SearchSpaceBuyPopupName,
      NightmareSearchSpaceBuyPopupView::InitialData{configModel.expandMaxNightmareSearchPrice, UserModel::Coin()});
}

void NightmareSearchTopController::OnNightmareSearchSpaceBuyPopupButtonClick(Ref<NightmareSearchSpaceBuyPopupView>) {
  // A price that is matched exactly is enough: with 100 coins and a price of 100 the request goes
  // out, with 99 the shop opens.
  if (UserModel::Coin() < configModel.expandMaxNightmareSearchPrice)
    return OnTransitionSceneStart(SceneType::ItemShopTop);
  // Blocks input while the request runs, so the slot is not bought twice. Both callbacks lower the
  // mask before they open a popup.
  IEventMask::Instance()->Show(MaskType::Scene);
  const auto onDone = [this](const Net::Http::NightmareSearch::ExpandMaxNightmareSearchNumRes& answer) {
    IEventMask::Instance()->Hide(MaskType::Scene);
    if (answer.success)
      Tell(LocalizationManager::LocalizeScript("ナイトメア部隊枠を拡張しました。"), [this] { Reload(); });
  };
  // After an error the screen is loaded again as well, so the slots shown are those the server
  // knows.
  const auto onError = [this](const std::vector<BriscResError>& errors) {
    IEventMask::Instance()->Hide(MaskType::Scene);
    OnShowErrorPopup(errors, [this] { Reload(); });
  };
  NightmareSearchApi::ExpandMaxNightmareSearchNum(Guarded(this, onDone), Guarded(this, onError));
}

void NightmareSearchTopController::OnTransitionAreaSelect() {
  OnTransitionSceneStart(SceneType::NightmareSearchAreaSelect);
}

void NightmareSearchTopController::OnShowTeamConfirmPopup(Ref<NightmareSearchQuestOverviewView> view) {
  const auto search = std::ranges::find(nightmareSearchDataModelItr, view->NightmareSearchDataId(),
                                        [](const auto& one) { return one.nightmareSearchDataId; });
  // The view may name a search that is not in the list; then no popup opens.
  if (search == nightmareSearchDataModelItr.end()) return;
  NightmareSearchTeamFormationConfirmPopupView::InitialData data{search->MstModel(), *search, {}};
  // Walks the cards and not the members, so the party appears in the order of the card list. A
  // member without an owned card is left out.
  for (const auto& card : nightmareCardModelItr)
    if (std::ranges::count(search->searchingNightmareList, card->CardDataId(),
                           [](const auto& member) { return member.cardDataId; }))
      data.selectedNightmareCardModelItr.push_back(card);
  OnShowPopup(NightmareSearchDefine::TeamFormationConfirmPopupName, data);
}

// --- A search that has ended

void NightmareSearchTopController::OnShowResultPopup(int nightmareSearchDataId) {
  // Lets one tap through: the first finds false and goes on, a second finds true and returns
  // before it can send another request. The flag is not cleared again, as the ways on from here
  // lead to Reload.
  if (std::exchange(isCollecting, true)) return;
  // Stays up during the request and the movie; ShowResult or the failing branch of Finish lowers
  // it.
  IEventMask::Instance()->Show(MaskType::Transition);
  StartTask(Finish(nightmareSearchDataId));
}

// An answer with experience is a result; servers need not set the flag beside it.
Routine NightmareSearchTopController::Finish(int nightmareSearchDataId) {
  const auto answer = co_await NightmareSearchApi::Finish(nightmareSearchDataId, {}, ShowErrors([this] { Reload(); }));
  if (answer && (answer->success || !answer->expReward.empty())) {
    // Kept in a member because the movie ends the tasks of the screen, and with them the locals of
    // this routine.
    getFinishNightmareSearchRes = *answer;
    Net::Http::Coin::CoinApi::GetCoinFromGameLib();  // some find crystals
    co_return PlayResultMovie();
  }
  // Lowered before the message, so that its button can be pressed. Without an answer ShowErrors
  // has the word, and nothing more is told here.
  IEventMask::Instance()->Hide(MaskType::Transition);
  if (answer) Tell(answer->message, [this] { Reload(); });
}

// The server's successType is cast to the enum without a check, so it may hold a number that no
// case covers. 2 gives 48, while 7 falls through to 0.
int NightmareSearchTopController::MovieMstIdOf(MovieType type) {
  switch (type) {
    case MovieType::Success: return 47;
    case MovieType::SuperSuccess: return 48;
    case MovieType::UltraSuccess: return 49;
  }
  return 0;
}

// The screen waits below the movie, which ends its tasks.
void NightmareSearchTopController::PlayResultMovie() {
  SoundManager::Instance()->StopAll();
  const int id = MovieMstIdOf(static_cast<MovieType>(getFinishNightmareSearchRes->successType));
  const auto movie = Model::Mst::MovieResourceMstModelRepository::GetByMstId(id);
  // A missing movie does not cost the player the result.
  if (!movie) return ShowResult();
  // Goes on by callback and not by co_await, since a waiting routine would not survive the movie.
  MovieResourceManager::OnAliveTransitionPlayMovie(movie, Guarded(this, [this] { ShowResult(); }), true);
}

// Reached with or without a movie. Music is started again because PlayResultMovie stopped all
// sound, and the mask goes last, when popup and background are in place.
void NightmareSearchTopController::ShowResult() {
  BgmManager::PlayCommon();
  OnShowPopup(NightmareSearchDefine::SearchResultPopupName,
              NightmareSearchResultPopupView::InitialData(*getFinishNightmareSearchRes));
  BackCanvas::Instance()->Init(ViewBackType());
  IEventMask::Instance()->Hide(MaskType::Transition);
}

void NightmareSearchTopController::OnCompleteNightmareSearch() {
  OnHidePopup(GetCurrentPopupView(), [this] { Reload(); });
}

void NightmareSearchTopController::OnRestartNightmareSearch() {
  OnHidePopup(GetCurrentPopupView());
  // Takes the result out of the member, so a second press finds it empty and sends nothing.
  const auto last = std::exchange(getFinishNightmareSearchRes, {});
  if (!last) return;
  std::vector<int> ids;
  // The rewards name the cards that came back, so their ids make up the same party again.
  for (const auto& member : last->expReward) ids.push_back(member.cardDataId);
  const auto onStarted = [this](const Net::Http::NightmareSearch::NightmareSearchStartRes& answer) {
    // The flag makes the new screen add the notifications for this search. A refused start reloads
    // without it.
    if (answer.success) return Reload(true);
    Tell(LocalizationManager::LocalizeScript("ナイトメアを派遣できませんでした。"), [this] { Reload(); });
  };
  NightmareSearchApi::Start(last->nightmareSearchMstId, CardModelRepository::GetCardModelItrByCardDataIdList(ids),
                            Guarded(this, onStarted), ShowErrors([this] { Reload(); }));
}

// --- Moves

// The history stays as it is.
void NightmareSearchTopController::Reload(bool isStartNightmareSearch) {
  // Empties the data stored for this screen; the new one gets its flag directly through
  // InitialData.
  UpdateCurrentInitialData({});
  DoNotAddQueueDataTransitionSceneStart(SceneType::NightmareSearchTop, InitialData{isStartNightmareSearch});
}

void NightmareSearchTopController::OnTransitionSceneBackStart() {
  // With a slot free, such as 2 searches of 3, the usual way back applies. With 3 of 3 the player
  // goes to Mypage instead.
  if (std::ssize(nightmareSearchDataModelItr) < userNightmareSearchDataModel.OrBlank().maxNightmareSearchNum)
    return BaseController::OnTransitionSceneBackStart();
  OnTransitionSceneStart(SceneType::Mypage);
}

void NightmareSearchTopController::OnPressAndroidBackKey() {
  // The result may not just be closed: leaving it by the back key has to reload the screen as its
  // button does.
  if (GetCurrentPopupView<NightmareSearchResultPopupView>()) return OnCompleteNightmareSearch();
  BaseController::OnPressAndroidBackKey();
}

void NightmareSearchTopController::OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) {
  // An id of 0 means no card and is not looked up.
  const auto card = cardMstId ? CardModelRepository::GetCardModel(cardMstId) : nullptr;
  if (!card) return;
  const CardType type = card->CardType();
  // Presses on other types of card are ignored.
  if (type == CardType::Weapon || type == CardType::Protector || type == CardType::Art)
    BaseController::OnPressCard(cardMstId, cardDataId, view);
}

void NightmareSearchTopController::Tell(const std::string& message, Callback<> okAct) {
  OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = message, .okAct = std::move(okAct)});
}

}  // namespace Varek::Controller::NightmareSearch
