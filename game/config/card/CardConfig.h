/*
 * Holds the texts, popup names and limits for picking material cards, and the sentence for card
 * kinds that a deck takes only once. The texts are functions, so they are looked up at every call
 * and not fixed when the program starts. Some go by a numeric id with the Japanese wording beside
 * it, others hand only the wording to LocalizeScript.
 */
#pragma once
#include "game/global/language/LocalizationManager.h"

namespace Varek::Config::Card {

// Choosing materials, and the cards of which a deck takes only one.
struct CardConfig {
  // GetDeckDeplicateMessage casts a plain int to this, so the order matters: InfiniteEvolution is
  // 1 and CopySkill is 2. A new kind goes at the end and needs its own case there, or it gets the
  // default sentence.
  enum class DeplicateType { None, InfiniteEvolution, CopySkill };
  enum class RangeType { None, Single, Multiple };

  static constexpr int MaterialCountMaxNum = 20;
  static constexpr int MaxSelectCount = 20;
  static constexpr int DefaultCount = 0;
  static constexpr const char* MaterialItemSelectPopupName = "MaterialItemSelectPopup";
  static constexpr const char* LimitBreakMaterialItemSelectPopupName = "LimitBreakMaterialItemSelectPopup";

  static std::string MergeTitle() { return LocalizationManager::Localize(21491, "強化合成素材選択"); }
  static std::string LimitBreakTitle() { return LocalizationManager::Localize(21489, "限界突破素材選択"); }
  static std::string SelectedDeckNoticeText() {
    return LocalizationManager::Localize(51363, "装備中の為、選択できません。");
  }
  static std::string SelectedProtectionNoticeText() {
    return LocalizationManager::Localize(51364, "ロック中の為、選択できません。");
  }
  static std::string SelectedNightmareDispatchNoticeText() {
    return LocalizationManager::Localize(51365, "ナイトメア派遣中の為、選択できません。");
  }
  static std::string NoticeGoldShortage() { return LocalizationManager::Localize(51392, "ゴールドが不足しています。"); }
  static std::string MergeNoticeLimitBreakable() {
    return LocalizationManager::Localize(51366, "限界突破できる装備が含まれています。\n合成してもよろしいですか？");
  }
  static std::string MergeNoticeLimitBreaked() {
    return LocalizationManager::Localize(51367,
                                         "限界突破済みの装備が素材選択されています。\n合成してもよろしいですか？");
  }
  // The wording itself names rarity S. The test is up to the caller, so a new threshold needs a
  // new text as well.
  static std::string MergeNoticeRarity() {
    return LocalizationManager::Localize(51368,
                                         "レアリティS以上の素材が選択されています。\n合成してもよろしいですか？");
  }
  // Worded like MergeNoticeLimitBreaked but with its own id, 51369 against 51367, so the two can
  // be translated apart.
  static std::string LimitBreakNoticeLimitBreaked() {
    return LocalizationManager::Localize(51369,
                                         "限界突破済みの装備が素材選択されています。\n合成してもよろしいですか？");
  }
  static std::string LimitBreakNoticeEvolved() {
    return LocalizationManager::Localize(
        51370, "進化済みの装備が選択されています。\n進化は引き継がれませんが素材に選択して合成してもよろしいですか？");
  }
  static std::string LimitBreakNoticeOverMaxCount() {
    return LocalizationManager::Localize(51371,
                                         "必要以上の限界突破素材が選択されています。\n合成してもよろしいですか？");
  }
  // States a fact and asks nothing, unlike the other merge notices, which end in a question.
  static std::string MergeNoticeMaxLevelMaterial() {
    return LocalizationManager::Localize(51372, "強化を行えない素材が選択されています。");
  }
  // Only a name, meant to fill {0} in the format below.
  static std::string INFINITE_EVOLUTION_WEAPON() { return LocalizationManager::LocalizeScript("無限進化武器"); }
  static std::string COPY_SKILL_WEAPON() { return LocalizationManager::LocalizeScript("スキル「技喰ノ大蛇」の武器"); }
  // A translation has to keep {0}, or the name of the kind is lost from the sentence.
  static std::string ONLY_ONE_CARD_IN_DECK_ERROR_FORMAT() {
    return LocalizationManager::LocalizeScript("{0}はメインデッキに\n1つしかセットできません");
  }
  static std::string ONLY_ONE_CARD_IN_DECK_ERROR_DEFAULT() {
    return LocalizationManager::LocalizeScript("メインデッキに\n1つしかセットできません");
  }
  static std::string MergeNoticeSpecialEffect() {
    return LocalizationManager::LocalizeScript(
        "今回のイベントの特効武器が素材選択されています。\n合成してもよろしいですか？");
  }
  static std::string MergeNoticeInfiniteEvolution() {
    return LocalizationManager::LocalizeScript("無限進化武器が素材選択されています。\n合成してもよろしいですか？");
  }
  static std::string MergeNoticeWeaponAnniversary() {
    return LocalizationManager::LocalizeScript("記念武器が素材選択されています。\n合成してもよろしいですか？");
  }

  // Why the main deck takes no second card of this deckDuplicateType.
  static std::string GetDeckDeplicateMessage(int deplicateType);
};

}  // namespace Varek::Config::Card

namespace Varek {
using Config::Card::CardConfig;
}
