/*
 * Shows login bonuses in three popups: a plain one, one with event bonuses beside a stamp card,
 * and one with a stamp card and a featured reward. SetData checks the data, starts loading the
 * background and calls the popup's own Fill; the last bonus in the list is the main one
 * throughout. For stamp cards, Fill lays out empty stamps, then DoShow marks the past days and
 * loads the pictures. Today's stamp falls only when the popup has opened.
 */
#include "game/view/my_page/popup/LoginBonusPopups.h"

#include "common/config/ICommonSeConfig.h"
#include "common/manager/sound/SoundManager.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/data/Text.h"
#include "framework/common/DefaultContainer.h"
#include "game/asset_bundle/card/CardAssetLoader.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"
#include "game/model/art/ArtMstModel.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/common/Mapped.h"
#include "game/model/common/ObjectModel.h"
#include "game/model/skill/SkillMstModel.h"
#include "game/view/common/LocalImageAssetProvider.h"
#include "game/view/my_page/popup/RewardName.h"
#include "game/view/quest_out_battle/ShowWhenLoaded.h"

namespace Varek::View::MyPage {

PREFAB("Popup/Mypage/NormalLoginBonusPopup", NormalLoginBonusPopup);
PREFAB("Popup/Mypage/NormalAndEventLoginBonusPopup", NormalAndEventLoginBonusPopup);
PREFAB("Popup/Mypage/SpecialLoginBonusPopup", SpecialLoginBonusPopup);

namespace {

using Reward = LoginBonusRewardMstModel::Reward;

std::string TodayRewardText(const Reward& reward) {
  return RewardWithCount(reward.objectType, reward.objectId, reward.num);
}

// Three stones become the stone label followed by 3, and 500 gold becomes 500 followed by the
// currency. Other objects show their name alone, without the count.
std::string PickupName(int objectType, int objectId, int num) {
  if (ObjectModel::IsStone(objectType)) return LocalizationManager::LocalizeScript("魔晶石×") + std::to_string(num);
  if (ObjectModel::IsGold(objectType)) return std::to_string(num) + BaseLoginBonusPopup::Currency();
  return ObjectModel::GetObjectName(objectType, objectId);
}

std::string TotalCountText(const LoginBonus& bonus) {
  return Format(LocalizationManager::LocalizeScript("累計ログイン　{0}日目"), bonus.progress.dayTotalCount);
}

}  // namespace

std::string LoginBonus::TodayText() const {
  // Looks for the day by its number, not its position, so the days needn't be sorted. If no day
  // matches the progress, the text is empty; several rewards get a line each.
  const auto today = std::ranges::find(days, progress.dayCount, [](const auto& day) { return day->dayCount; });
  return today == days.end() ? "" : Join(Mapped(today->Rewards(), TodayRewardText), "\n");
}

std::string BaseLoginBonusPopup::Currency() { return LocalizationManager::LocalizeScript("ゴールド"); }

bool BaseLoginBonusPopup::SetData(const BaseInitialData& data) {
  const auto* shown = data.As<LoginBonusPopupBaseData>();
  // Refuses data of another type or without bonuses. The Fill methods depend on this, as they call
  // back() unchecked.
  if (!shown || shown->bonuses.empty()) return false;
  const LoginBonusMstModel& master = shown->bonuses.back().master;
  // Both names are needed to find the picture; if one is empty, the background stays as it is.
  if (!master->assetBundleName.empty() && !master->resourceName.empty())
    pictureLoad.Start(this, VarekAssetLoader::LoadSpriteFromAssetBundle(master->assetBundleName, master->resourceName),
                      assetBackgroundImage);
  Fill(shown->bonuses);
  return true;
}

void NormalLoginBonusPopup::Fill(const std::vector<LoginBonus>& bonuses) {
  nameText->SetText(bonuses.back().master->title);
  todayBonusText->SetText(bonuses.back().TodayText());
  totalCountText->SetText(TotalCountText(bonuses.back()));
}

// --- Stamp cards

void StampCardPopup::LayOutStamps(const LoginBonus& bonus) {
  // Kept as a copy, because DoShow, SetSprites and StampToday read it after Fill has returned.
  card = bonus;
  while (rewardPartsList.size() < card.days.size()) {
    const auto stamp = rewardPartsList.emplace_back(Instantiate(rewardPartsPrefab, rewardList->Content().Get()));
    // Starts blank; SetSprites puts in the real reward once the popup is being shown.
    stamp->Init({}, 0, 0);
    stamp->GetObject().SetActive(true);
  }
}

void StampCardPopup::DoShow(SceneObject& container, Callback<> action, float delay) {
  // The caller's action runs before today's stamp, and may be empty.
  const auto opened = [this, action] {
    if (action) action();
    StampToday();
  };
  PopupView::DoShow(container, Guarded(this, opened), delay);
  for (int day = 1; const auto& stamp : rewardPartsList)
    if (day++ < card.progress.dayCount) stamp->stampAnimators->SetTrigger(StampPartsView::AlreadyTrigger);
  StartTask(SetSprites());
}

Routine StampCardPopup::SetSprites() {
  for (const auto& day : card.days) {
    // Day numbers start at 1 and stamps at 0, so day 1 fills stamp 0. A day outside the card is
    // skipped rather than read past the list.
    if (day->dayCount < 1 || day->dayCount > std::ssize(rewardPartsList)) continue;
    const auto stamp = rewardPartsList[day->dayCount - 1];
    stamp->Init(static_cast<ObjectType>(day->objectType1), day->objectId1, day->num1);
    stamp->Instantiate();
    // One stamp per frame spreads the work, so a long card doesn't hold up a single frame.
    co_await NextFrame();
  }
}

void StampCardPopup::StampToday() {
  const auto stamps = Mapped(rewardPartsList, [](const auto& stamp) { return Ref<Animator>(stamp->stampAnimators); });
  // The screen gets the popup's animator and those of all stamps before today's trigger is set.
  CurrentScreen::Send<ILoginBonusEventHandler>(
      [&](auto& screen) { screen.OnChangeAnimation(GetComponent<Animator>(), stamps); });
  // A count of 0 gives -1, and one beyond the card has no stamp either. In both cases nothing is
  // stamped or scrolled, but the sound still plays.
  if (const int today = card.progress.dayCount - 1; today >= 0 && today < std::ssize(stamps)) {
    stamps[today]->SetTrigger(StampPartsView::NowTrigger);
    rewardPartsList[today]->ScrollIntoView();
  }
  SoundManager::Instance()->Play(DefaultContainer::Resolve<ICommonSeConfig>()->SeLoginBonus());
}

void NormalAndEventLoginBonusPopup::Fill(const std::vector<LoginBonus>& bonuses) {
  constexpr const char* date = "yyyy/M/dd";
  totalCountText->SetText(TotalCountText(bonuses.back()));
  // Of three bonuses, the first two get a description and the third becomes the stamp card. A
  // single bonus gives no descriptions; taking one off the size relies on the list not being
  // empty.
  for (const LoginBonus& bonus : std::span(bonuses).first(bonuses.size() - 1)) {
    const auto description = Instantiate(descriptionPartsPrefab, descriptionList->Content().Get());
    description->GetObject().SetActive(true);
    description->Init(
        bonus.master->title, bonus.TodayText(),
        Format("【 {0}　〜　{1} 】", bonus.master->startTime.ToString(date), bonus.master->endTime.ToString(date)));
  }
  LayOutStamps(bonuses.back());
}

void SpecialLoginBonusPopup::Fill(const std::vector<LoginBonus>& bonuses) {
  const LoginBonus& bonus = bonuses.back();
  nameText->SetText(bonus.master->title);
  todayBonusText->SetText(bonus.TodayText());
  LayOutStamps(bonus);
  LoginBonusRewardMstModel last;
  for (const auto& day : bonus.days)
    if (!last || day->dayCount >= last->dayCount) last = day;
  // Without days there is no reward to feature, so the pickup texts and the card are left
  // untouched.
  if (!last) return;

  titleText->SetText(Format(LocalizationManager::LocalizeScript("ログイン{0}回目で獲得"), last->dayCount));
  rewardNameText->SetText(PickupName(last->objectType1, last->objectId1, last->num1));
  // The master record is checked first, because the card model is dereferenced right after. Only
  // the day's first reward is considered.
  if (ObjectModel::IsCardObject(last->objectType1) && CardMstModelRepository::GetByCardMstId(last->objectId1))
    pickUpCardParts->SetCard(*CardModelRepository::GetCardModel(last->objectId1),
                             static_cast<PickUpCardParts::PickupType>(bonus.master->pickupSkillType));
}

// --- The card

void PickUpCardParts::SetCard(const Model::Card::CardModel& card, PickupType pickupType) {
  GetObject().SetActive(true);
  // The stats fill the texts in this fixed order, so statusValueTexts needs at least four entries,
  // arranged the same way.
  for (size_t place = 0;
       const int stat : {card.MaxAttack(), card.MaxDefence(), card.MaxMagicAttack(), card.MaxMagicDefence()})
    statusValueTexts[place++]->SetText(ToStringExtand::ToStringWithComma(stat));
  rareImage->SetSprite(LocalImageAssetProvider::GetRarityImage(card.Rarity()));
  QuestOutBattle::ShowWhenLoaded(rewardImage, CardAssetLoader::LoadCardLSprite(card.Master()));
  // Art cards take the lines below, with their own icon and the art's name; all others show a
  // skill, attribute and cost.
  if (card.CardType() != Model::Card::CardType::Art) return ShowWeapon(card, pickupType);
  artIconImage->GetObject().SetActive(true);
  skillNameText->SetText(Model::Art::ArtMstModelRepository::GetByArtId(card.ArtMstId()).OrBlank().name);
}

void PickUpCardParts::ShowWeapon(const Model::Card::CardModel& card, PickupType pickupType) {
  // Any type other than Quest or Auto falls back to the front skill.
  const int skillMstId = pickupType == PickupType::Quest  ? card.QuestSkillMstId()
                         : pickupType == PickupType::Auto ? card.AutoSkillMstId()
                                                          : card.FrontSkillMstId();
  skillNameText->SetText(Model::Skill::SkillMstModelRepository::GetBySkillId(skillMstId).OrBlank().name);
  // The marks stand for types 1, 2 and so on by position, so their order must follow PickupType. A
  // type without a mark switches them all off.
  for (int type = 1; const auto& mark : skillTypeImages) mark->GetObject().SetActive(PickupType(type++) == pickupType);
  const int attribute = static_cast<int>(card.Attribute());
  // Attribute 0 means none, so its icon is hidden.
  typeIconImage->GetObject().SetActive(attribute != 0);
  typeIconImage->SetSprite(LocalImageAssetProvider::GetAttributeImage(attribute));
  costValueText->GetObject().SetActive(true);
  costValueText->SetText(std::to_string(card.DeckCost()));
}

}  // namespace Varek::View::MyPage
