/*
 * Holds the wording of diagnostics for gacha data and gacha screens as plain C strings, partly
 * Japanese and partly English. Nothing is formatted or logged here: whoever uses a string fills
 * its numbered places, so the order and meaning of {0}, {1} and so on are an agreement with the
 * callers. Renumbering a place means changing its callers too. Strings without places are complete
 * as they stand. Being constants that point to literals, they need no set-up and stay valid for
 * the whole run.
 */
#pragma once

namespace Varek::Config::Gacha {

// What the log says about master data that don't fit together. The player sees none of it.
struct GachaWarnings {
  // The values stand left and right of 対 (versus), so a mismatch can be read from one line. The
  // text for the end period takes its two values in the same order.
  static constexpr const char* InvalidGachaStartPeriodWarningText = "ガチャ開始開催期間は一致していません : {0} 対 {1}";
  static constexpr const char* InvalidGachaEndPeriodWarningText = "ガチャ終了開催期間は一致していません : {0} 対 {1}";
  static constexpr const char* InvalidPickupTypeWarningText = "不明のガチャピックアップタイプ：{0}";
  // Takes the rejected number alone: 0 gives "invalid repeat count : 0". Nothing in it says which
  // gacha was meant.
  static constexpr const char* InvalidRepeatCountWarningText = "invalid repeat count : {0}";
  static constexpr const char* InvalidButtonCountWarningText = "invalid button count : {0}";
  static constexpr const char* InvalidGachaGroupWarningText = "invalid gacha group {0}";
  // Has no place, so it can't tell which banner was clicked; the text for an invalid group does
  // carry the id.
  static constexpr const char* BannerClickInvalidPeriodWarningText = "OnGachaBannerClick invalid period";
  static constexpr const char* BannerClickInvalidGroupWarningText = "OnGachaBannerClick invalid group id {0}";
  static constexpr const char* InvalidSkipBannerWarningText =
      "スキップするデータの整合性がとれていないので、リロードする";
  // The limit comes first and the draws made second. Both are printed instead of a remainder, so 3
  // and 5 read "limitedCount 3, drawTotalCount 5".
  static constexpr const char* GachaButtonViewLimitedRemainingCountErrorWarningText =
      "残り回数エラー：limitedCount {0}, drawTotalCount {1}";
  // Same order as the text above, but both numbers are the daily ones; a total passed here would
  // be labelled as a daily count.
  static constexpr const char* GachaButtonViewDailyLimitedRemainingCountErrorWarningText =
      "残り回数エラー：dailyLimitedCount {0}, drawDailyCount {1}";
  // Says that the settings would amount to a free gacha without limit.
  static constexpr const char* GachaButtonViewFreeErrorWarningText = "無限無料ガチャの設定になってしまいます";
  static constexpr const char* GachaButtonViewMinRarityErrorWarningText = "想定外のケース：minRarity {0}";
  static constexpr const char* GachaButtonViewMinRarityCountErrorWarningText = "想定外のケース：minRarityCount {0}";
  // This and the next two start with the gachaBonusMstId. Only {1} differs: an item id, a card id,
  // or the object type when that type isn't supported.
  static constexpr const char* GachaConfirmInvalidItemBonusWarningText =
      "警告：invalid gachaBonusMstId {0}   itemMstId {1}";
  static constexpr const char* GachaConfirmInvalidCardBonusWarningText =
      "警告：invalid gachaBonusMstId {0}   cardMstId {1}";
  static constexpr const char* GachaConfirmInvalidBonusTypeNotSupportedWarningText =
      "警告：invalid gachaBonusMstId {0}   objectType {1}";
  static constexpr const char* InvalidStepupPickupTypeWarningText = "不明のガチャステップアップピックアップタイプ：{0}";
  // Reports that no callback was found to run after a bonus has released a job.
  static constexpr const char* InvalidStepupGachaLapBonusReleaseCharacterNoCallbackWarningText =
      "特典によるジョブ開放後のコールバックが見つかりません";
  static constexpr const char* InvalidStepupGachaLapBonusReleaseCharacterNotSupportedWarningText =
      "特典ステップアップガチャではないため、処理できません";
  // {0} is a gachaStepupLapBonusMstId, not the gachaSeriesMstId that many other texts here begin
  // with.
  static constexpr const char* InvalidStepupGachaLapBonusNoStepBonusAvailableWarningText =
      "このステップは特典が設定されていません。gachaStepupLapBonusMstId: {0}";
  static constexpr const char* InvalidStepupGachaLapBonusArcanaWarningText =
      "既に所持/使用済みのアルカナは選択できません。";
  static constexpr const char* InvalidStepupGachaLapBonusArcanaNoStepBonusAvailableWarningText =
      "このステップはアルカナ所持/使用状態関係で選択できる特典はございません。";
  // Concerns a step where nothing but arcana can be chosen, which the text calls a breach of the
  // specification. The next text reports the same for a treasure chest within a step.
  static constexpr const char* InvalidStepupGachaLapBonusOnlyArcanaSelectableStepBonusWarningText =
      "このステップはアルカナしか選択できませんので、仕様違反になります。";
  static constexpr const char* InvalidStepupGachaLapBonusOnlyArcanaSelectableItemsSetStepBonusWarningText =
      "このステップはアルカナしか選択できない宝箱がありますので、仕様違反になります。";
  static constexpr const char* InvalidDirectPickupTransitionWarningText =
      "直接ピックアップへ遷移するデータの整合性がとれていないので、リロードする";
  // The offending id comes first and the series second, as in the next two texts, so the three
  // differ only in the kind of id they name.
  static constexpr const char* InvalidPickupMstIdWarningText = "invalid pickupMstId: {0}, gachaSeriesMstId: {1}";
  static constexpr const char* InvalidCharacterMstIdWarningText = "invalid characterMstId: {0}, gachaSeriesMstId: {1}";
  static constexpr const char* InvalidCardMstIdWarningText = "invalid cardMstId: {0}, gachaSeriesMstId: {1}";
  // The adjacent literals are joined without a gap, so the word split between the last two reads
  // whole. The advice has two branches: after playing with TimeCop, delete the SQLite data and try
  // again; otherwise check GachaPickupMst.
  static constexpr const char* NoPickupDataAvailabledWarningText =
      "GachaSeriesMstId：{0}\n名称：{1}"
      "\n\n上記のガチャに関してピックアップデータは見つかりませんでした。\nTimeCopを弄った場合は、SQLite削除してからも"
      "う一度アクセスしてください。\nそうでない場合は、GachaPickupMstなどを確認してください。";
  // Takes four values: series id, name, number of pickups set and the maximum. With 12 and 10 as
  // the last two it reports 12 set and 10 allowed.
  static constexpr const char* PickupMaxCountOverWarningText =
      "GachaSeriesMstId：{0}\n名称：{1}\n\n上記のガチャに関してピックアップの個数が多すぎます。\n全部で{2}"
      "個が設定されているようです。\n最大個数は{3}個になりますので、ご確認/ご調整ください。";
  static constexpr const char* InvalidRecycleRepeatCountWarningText = "invalid recycle repeat count : {0}";
  static constexpr const char* InvalidRecycleLimitBreakCountWarningText = "invalid recycle limit break count : {0}";
  // Differs from the next text by one character, 不明の against 不明な, so the exact wording tells which
  // of the two was logged.
  static constexpr const char* LimitBreakGachaRatePopupCardNotSelectedUnknownPickupWarningText =
      "警告：不明の限凸ガチャピックアップタイプ：{0}";
  static constexpr const char* LimitBreakGachaMaterialSelectionLimitBreakGachaPickupTypeNotSupportedWarningText =
      "警告：不明な限凸ガチャピックアップタイプ：{0}";
  static constexpr const char* LimitBreakGachaMaterialSelectionCollectionTypeNotSupportedWarningText =
      "警告：不明な図鑑タイプ：{0}";
  // Names the series first and the card second. The card isn't in the matching GachaPickupMst, so
  // the text says that the limit break gacha can't be done.
  static constexpr const char* LimitBreakGachaMaterialSelectionGachaPickupErrorText =
      "警告：\n次のCardMstIdが該当するGachaPickupMstに含まれていませんので、限凸ガチャができません。\nGachaSeriesMstId "
      ": {0}\nCardMstId : {1}";
  static constexpr const char* InvalidSwipeTypeWarningText = "Unknown Swipe Mode : {0}";
  static constexpr const char* GachaAnimationChangeLastBookToRareExceptionWarningText =
      "警告：ChangeLastBookToRareにてcurrentChanceUpIndexが不正";
  static constexpr const char* GachaAnimationPlayGachaSceneSeExceptionWarningText =
      "警告：PlayGachaSceneSe 不明のID : {0}";
  // {0} is a numeric index and {1} a name; swapped, the line would still print but mislead.
  static constexpr const char* GachaAnimationSkeletonDataExceptionWarningText =
      "警告：skeletonAnimationList 未初期化 index : {0}, animation name : {1}";
  static constexpr const char* RecycleGachaAnimationPlayRecycleGachaReleaseSeExceptionWarningText =
      "警告：PlayRecycleGachaReleaseSe 不明のID : {0}";
  static constexpr const char* RecycleGachaAnimationPlayRecycleGachaResultAnimationExceptionWarningText =
      "警告：PlayRecycleGachaResultAnimation 不明のID : {0}";
  static constexpr const char* GachaResultCardDescriptionViewNotSupportedTabMode = "警告：不明なタブモード {0}";
  static constexpr const char* GachaResultCardDescriptionViewNotSupportedSkillType = "警告：不明なスキルタイプ {0}";
  static constexpr const char* InvalidStepupTransitionWarningText = "invalid stepup pickup {0}";
  static constexpr const char* InvalidGachaBonusCountMstRecordWarningText =
      "GachaCountBonusMstId = {0}には、gachaCountBonusDetailMstModelのデータが登録されていなさそうです。";
  // {1} is followed by "= 0" in the text, so it takes the name of a field and not its value.
  static constexpr const char* InvalidGachaBonusCommonMstRepeatLimitWarningText =
      "GachaCountBonusMstId = {0}には、上限超え繰り返しのデータ（{1} = 0）が登録されていなさそうです。";
  // Reports a limit record on a series that has no limit, found by a field being 0. The next text
  // reports the same by isLimitRepeat and so takes only the series id.
  static constexpr const char* InvalidGachaBonusCommonMstRepeatExistWarningText =
      "GachaSeriesMstId = {0}には、上限がないのに、上限({1} = 0)が設定されていそうです。";
  static constexpr const char* InvalidGachaBonusCommonMstRepeatLimitExistWarningText =
      "GachaSeriesMstId = {0}には、上限がないのに、上限(isLimitRepeat = true)が設定されていそうです。";
  static constexpr const char* InvalidGachaBonusCommonMstRepeatNoExistWarningText =
      "GachaSeriesMstId = {0}には、上限があるのに、上限({1} = 0)が設定されていそうです。";
  static constexpr const char* InvalidGachaBonusCommonMstRepeatLimitNoExistWarningText =
      "GachaSeriesMstId = {0}には、上限があるのに、上限(isLimitRepeat = true)が設定されていそうです。";
  // Reports more than one limit record where a limit exists. The next text does so by
  // isLimitRepeat and has no {1}.
  static constexpr const char* InvalidGachaBonusCommonMstRepeatMultipleExistWarningText =
      "GachaSeriesMstId = {0}には、上限があるのに、上限({1} = 0)が複数設定されていそうです。";
  static constexpr const char* InvalidGachaBonusCommonMstRepeatLimitMultipleExistWarningText =
      "GachaSeriesMstId = {0}には、上限があるのに、上限(isLimitRepeat = true)が複数設定されていそうです。";
  // Covers the case where the two marks of a limit, isLimitRepeat and the zero field, are set on
  // separate records instead of together.
  static constexpr const char* InvalidGachaBonusCommonMstRepeatLimitDifferentExistWarningText =
      "GachaSeriesMstId = {0}には、上限があるのに、上限(isLimitRepeat = true && {1} = 0)が別々で設定されていそうです。";
  // With the next two texts this covers each pair among three bonus sources: GachaBonusMst,
  // GachaStepupLapBonusMst and GachaCountBonusMstModel. A series with records in all three fits
  // all three texts.
  static constexpr const char* InvalidGachaBonusConstantAndStepupLapBonusWarningText =
      "GachaSeriesMstId = {0}は、GachaBonusMstにもGachaStepupLapBonusMstにもレコードが入っていそうです。";
  static constexpr const char* InvalidGachaBonusConstantAndCountBonusWarningText =
      "GachaSeriesMstId = {0}は、GachaBonusMstにもGachaCountBonusMstModelにもレコードが入っていそうです。";
  static constexpr const char* InvalidGachaBonusStepupLapAndCountBonusWarningText =
      "GachaSeriesMstId = {0}は、GachaStepupLapBonusMstにもGachaCountBonusMstModelにもレコードが入っていそうです。";
  // Reports that the bonus detail page was reached for a series without a bonus.
  static constexpr const char* InvalidGachaBonusSceneTransitionErrorText =
      "GachaSeriesMstId = {0}には、特典がついていないのに、特典詳細ページへ遷移できたようです";
  static constexpr const char* InvalidGachaBonusScenePageChangeErrorText =
      "GachaSeriesMstId = "
      "{0}には、ステップアップガチャではないのに、特典詳細のページ切り替え関連処理が呼ばれたようです";
  static constexpr const char* InvalidGachaBonusNormalGachaFirstViewText =
      "GachaSeriesMstId = {0}には、通常ガチャのファーストビューの特典は見つかりませんでした";
  static constexpr const char* InvalidGachaBonusStepupGachaFirstViewText =
      "GachaSeriesMstId = {0}には、ステップアップガチャのファーストビューの特典は見つかりませんでした";
  // Only 1 and 2 are valid positions; {0} shows the present one, so an unset 0 would be printed as
  // 0.
  static constexpr const char* InvalidStepupGachaBoardSetItemPickupPosition =
      "GachaStepupMstのsetItemPickupPositionを必ず1か2に設定してください。現在の設定：{0}";
  static constexpr const char* InvalidGachaBoardSetItemShowDetailAction =
      "セットアイテムの詳細へ遷移するコールバックは設定されていません";
  static constexpr const char* InvalidGachaBoardSetItemModel = "警告：次のピックアップは未設定になっていそうです";
  // Identifies the step alone, while the text after the next line names the series; neither gives
  // both.
  static constexpr const char* InvalidGachaBoardSetItemStep =
      "警告：現在のステップ{0}にはセットアイテムは付いていなさそうです。";
  static constexpr const char* InvalidGachaBoardSetItem =
      "警告：GachaSeriesMst:{0}にはセットアイテムは付いていなさそうです。";
  // The number found comes first and the maximum second.
  static constexpr const char* InvalidGachaBonusDetailListMaxCountPossibleWarningText =
      "セットアイテムは内容が{0}個ありそうです。最大{1}個にしてください。";
  // Asks for a Ref value of 1 and prints the present one as {2}. By its own explanation, 0 shows
  // the whole body, 1 shows it only inside the frame, and 2 or more hides it.
  static constexpr const char* jobSpineShaderMaskReferenceValueWarningText =
      "characterMstId = "
      "{0}\n名称：{1}\n\n上記のスパインに関してシェーダーの設定(Ref値)"
      "が正しくないようです。Ref値を「1」にしてください\n（現在のRef値：{2}）\n\nシューダーのRef値の解説：\n(Ref = 0) "
      "= > スパインの全身が見える\n(Ref = 1) = > スパインを枠内にしか表示しない\n(Ref >= 2) = > スパインを全身隠す";
  // Has no place for a name, unlike the general text for too many pickups: here {1} is the count
  // and {2} the maximum, so the arguments of one don't fit the other.
  static constexpr const char* CollectionGachaPickupMaxCountOverWarningMessage =
      "逆限凸ガチャ(GachaSeriesMstId：{0})はピックアップ数が多すぎる：{1}。最大個数は{2}個になります。";
};

}  // namespace Varek::Config::Gacha
