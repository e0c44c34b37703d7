/*
 * Shows a guild's points and combo, and for the player's own guild the level of its combo bonus.
 * DataUpDate is the entry: it reads the table of levels anew, writes the points, and then either
 * clears an ended combo or shows a changed count. A changed count can raise the level, which
 * starts a task that plays the effect and shows the bonus text for a while. guildComboPointSave
 * keeps a repeated count from doing this again, and level remembers how far the bonus has risen.
 */
#include "game/view/gvg_battle/GvgBattleGuildInfoView.h"

#include "common/manager/sound/SoundManager.h"
#include "engine/data/Format.h"
#include "engine/motion/Tween.h"
#include "framework/common/DefaultContainer.h"
#include "game/config/ConfigModels.h"
#include "game/config/ConfigRepository.h"
#include "game/config/common/ICharacterSoundConfig.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/gvg_battle/GvgBattleGuildMemberModel.h"
#include "game/model/gvg_battle/GvgBattleModel.h"
#include "game/util/PlayerText.h"

namespace Varek::View::GvgBattle {

namespace {
constexpr float fadeTime = 0.2f, comboDamageBonusTextDisplayTimeForSeconds = 7;

// Without a table from the server.
constexpr int comboDamageBonusThresholdCombos[] = {0, 201, 501, 1001};
constexpr int firstLevelText = 52013, middleLevelText = 52014, topLevelText = 52015;
// One text for each built-in threshold; the two in the middle share theirs.
constexpr int comboDamageBonusLvMessages[] = {firstLevelText, middleLevelText, middleLevelText, topLevelText};

template <class T>
void Fade(const Ref<T>& part, bool isFadeIn) {
  const float alpha = isFadeIn ? 1 : 0;
  // A killed tween may have left alpha midway, or still at the target while heading away, so a new
  // one starts. A part at rest on the target is left alone.
  if (Tween::Kill(part) > 0 || part->Alpha() != alpha) Tween::Fade(part, alpha, fadeTime);
}
}  // namespace

int GvgBattleGuildInfoView::GetComboListCount() const {
  return static_cast<int>(gvgComboList.empty() ? std::size(comboDamageBonusThresholdCombos) : gvgComboList.size());
}

int GvgBattleGuildInfoView::GetComboThreshold(int index) const {
  // The count is 4 without a table and otherwise the table's size, so it is never 0 and the clamp
  // has a valid range. With the built-in values -1 gives index 0, and 9 gives index 3, which is
  // 1001.
  const int place = std::clamp(index, 0, GetComboListCount() - 1);
  // A comboCountMin of 200 gives 201: the level begins one combo above the value in the table.
  return gvgComboList.empty() ? comboDamageBonusThresholdCombos[place] : gvgComboList[place].comboCountMin + 1;
}

void GvgBattleGuildInfoView::UpdateTotalPointText(int guildPointValue) {
  guildPoint->SetText(ToStringExtand::ToStringWithComma(std::max(guildPointValue, 0)));
}

void GvgBattleGuildInfoView::DataUpDate(int guildPointValue, int guildComboCountValue, bool isChance,
                                        int lastComboUserId, bool isInit, bool isSpMode, bool isReplay) {
  const bool isColosseumVer2 =
      ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockColosseumV2);
  // Comes before the level is worked out, as the thresholds and the number of levels depend on it.
  gvgComboList = ConfigRepository::Get<Config::GvgConfigModel>().GvgComboList();
  UpdateTotalPointText(guildPointValue);
  guildComboCheck->guildComboPointBG->GetObject().SetActive(guildComboCountValue > 0);
  if (guildComboCountValue < 1) {
    guildComboCheck->guildComboPoint->SetText("");
    guildComboPointSave = 0;
    const auto battle = Model::GvgBattle::GvgBattleModelRepository::FindCurrent();
    if (isColosseumVer2 && isOwn && battle && battle.IsGvgStarted()) {
      // The one place where the level goes back down; a count above 0 can only raise it.
      level = 0;
      ShowBonusText(firstLevelText, 1);
    }
  } else if (guildComboCountValue != guildComboPointSave) {
    ShowCombo(guildComboCountValue, lastComboUserId, isReplay);
    if (isOwn) UpdateComboDamageBonusUpEffect(guildComboCountValue, isColosseumVer2, isInit, isSpMode);
  }
  FadeComboChance(isComboDamageBonusUpEffectPlaying && isChance);
}

void GvgBattleGuildInfoView::ShowCombo(int count, int lastComboUserId, bool isReplay) {
  guildComboPointSave = count;
  guildComboCheck->guildComboPoint->SetText(ToStringExtand::ToStringWithComma(count) + " " +
                                            LocalizationManager::Localize(23116, "コンボ"));
  if (!isOwn || isReplay) return;
  const auto attacker = Model::GvgBattle::GvgBattleGuildMemberModelRepository::FindByUserId(lastComboUserId);
  // An unknown attacker leaves the earlier name standing.
  if (!attacker) return;
  const Ref<SceneObject> place = guildComboCheck->lastComboUserNamePos;
  for (SceneObject* earlier : place->Children()) earlier->Destroy();
  const auto label = Instantiate(lastComboUserName, place.Get());
  label->GetObject().SetActive(true);
  label->Message()->SetText(WithoutEffect(attacker->name) + LocalizationManager::Localize(21518, "が攻撃！"));
}

void GvgBattleGuildInfoView::UpdateComboDamageBonusUpEffect(int guildComboCountValue, bool isColosseumVer2, bool isInit,
                                                            bool isSpMode) {
  // The old level tells below whether one was gained. With the built-in table, level 0 and 620
  // combos, the loop passes 201 and 501 but not 1001 and ends at 2, which is announced once.
  const int levels = GetComboListCount(), before = level;
  if (!isColosseumVer2 || level >= levels - 1) return;
  // The text of level 1 stands from before the combo and goes as soon as the combo starts.
  if (guildComboCountValue > 0 && level == 0) FadeComboDamageBonusText(false);
  while (level + 1 < levels && guildComboCountValue >= GetComboThreshold(level + 1)) level++;
  // With isInit or isSpMode the new level is kept but not announced, and no later call makes up
  // for it.
  if (level == before || isInit || isSpMode) return;
  // The earlier task would otherwise fade the new text out when its own seconds are over.
  switchDisplayComboDamageBonusUpEffect.Stop();
  switchDisplayComboDamageBonusUpEffect = StartTask(SwitchDisplayComboDamageBonusUpEffect());
}

Routine GvgBattleGuildInfoView::SwitchDisplayComboDamageBonusUpEffect() {
  comboDamageBonusUpEffect->GetObject().SetActive(false);
  co_await NextFrame();  // so that it plays anew
  guildComboCheck->comboChance->GetObject().SetActive(false);
  isComboDamageBonusUpEffectPlaying = true;
  comboDamageBonusUpEffect->GetObject().SetActive(true);
  SoundManager::Instance()->Play(
      DefaultContainer::Resolve<Config::Common::ICharacterSoundConfig>()->SeComboDamageBonusUpEffect());
  const int top = GetComboListCount() - 1;
  const int reached = std::clamp(level, 0, top);
  if (gvgComboList.empty()) {
    ShowBonusText(comboDamageBonusLvMessages[reached], reached + 1);
  } else {
    // With five levels, 0 takes the first text, 1 to 3 the middle one and 4 the top one; the shown
    // number is one higher.
    ShowBonusText(reached == 0 ? firstLevelText : reached == top ? topLevelText : middleLevelText, reached + 1);
  }
  co_await Seconds(comboDamageBonusTextDisplayTimeForSeconds);
  isComboDamageBonusUpEffectPlaying = false;
  FadeComboDamageBonusText(false);
}

void GvgBattleGuildInfoView::ShowBonusText(int textKey, int shownLevel) {
  comboDamageBonusText->SetText(Format(LocalizationManager::Localize(textKey), shownLevel));
  FadeComboDamageBonusText(true);
}

void GvgBattleGuildInfoView::FadeComboChance(bool isFadeIn) {
  const Ref<CanvasGroup> badge = guildComboCheck->comboChance;
  // The effect's task switches this object off, so it has to be on again before a fade can be
  // seen.
  badge->GetObject().SetActive(true);
  Fade(badge, isFadeIn);
}

void GvgBattleGuildInfoView::FadeComboDamageBonusText(bool isFadeIn) {
  Fade(Ref<Text>(comboDamageBonusText), isFadeIn);
}

}  // namespace Varek::View::GvgBattle
