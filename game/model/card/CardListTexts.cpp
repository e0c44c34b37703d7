/*
 * Turns filter entries into the texts that are searched for, and sort settings into the labels
 * that are shown. The search texts stand in tables with one row for each entry and one column for
 * each language: RowOf turns an entry into a row, and Wording picks the column. Sort types go
 * through localization keys instead, and sort orders become arrows.
 */
#include "game/global/language/LocalizationManager.h"
#include "game/model/card/CardListExtensionModel.h"

namespace Varek::Model::Card {

namespace {

// One text in each language. Its blanks matter: they part the patterns that are searched for.
using Wordings = const char* [8];

// Columns must follow the numbering of LanguageType, since Wording uses the language as an index.
// Each row needs all eight texts: a missing one would be a null pointer, from which no std::string
// may be built. Some words are cut to a stem, so that Increas is found in both Increase and
// Increases.
constexpr Wordings directions[] = {{"アップ", "상승", "Increas", "Verstär", "Augmente", "Aumento", "เพิ่มค่า", "Tăng"},
                                   {"ダウン", "감소", "Reduc", "Verringer", "Réduit", "Disminución", "ลดค่า", "Giảm"}};
// The row is computed from the entry's number, so these must stay in the order in which the enum
// counts its stats.
constexpr Wordings stats[] = {
    {"物理攻撃力 ", "물리 공격력 ", "P.ATK ", "P.ANG ", "ATQ.P ", "A.FÍS ", "P.ATK ", "Công.VL "},
    {"物理防御力 ", "물리 방어력 ", "P.DEF ", "P.ABW ", "DÉF.P ", "D.FÍS ", "P.DEF ", "Thủ.VL "},
    {"魔法攻撃力 ", "마법 공격력 ", "M.ATK ", "M.ANG ", "ATQ.M ", "A.MÁG ", "M.ATK ", "Công.phép "},
    {"魔法防御力 ", "마법 방어력 ", "M.DEF ", "M.ABW ", "DÉF.M ", "D.MÁG ", "M.DEF ", "Thủ.phép "}};
constexpr Wordings autoSkillNames[] = {
    {"勇猛果敢", "용맹 과감", "Dauntless Courage", "Unerschrockener Mut", "Courage de l'intrépide",
     "Coraje del valiente", "กล้าหาญชาญชัย", "Dũng mãnh quả cảm"},
    {"補助支援", "보조 지원", "Support Boon", "Unterstützungssegen", "Bénédiction de soutien", "Bendición de apoyo",
     "ช่วยสนับสนุน", "Ân huệ hỗ trợ"},
    {"回復支援", "회복 지원", "Recovery Support", "Regenerationsunterstützung", "Soutien de récupération",
     "Apoyo de recuperación", "สนับสนุนการฟื้นฟู", "Hỗ trợ hồi phục"},
    {"回帰定理", "회귀 정리", "Recurrence Theorem", "Wiederholungstheorem", "Théorème de récurrence",
     "Teorema de recurrencia", "ทฤษฎีการเกิดใหม่", "Định lý hồi quy"},
    {"起死回生", "기사회생", "Resurrection", "Auferstehung", "Résurrection", "Resurrección", "ฟื้นคืนชีพ",
     "Cải tử hoàn sinh"},
    {"乾坤一擲", "건곤일척", "All or Nothing", "Alles oder nichts", "Le tout pour le tout", "Todo o nada",
     "เดิมพันด้วยชีวิต", "Được ăn cả ngã về không"}};
// Commas stand between alternatives.
constexpr Wordings targetCounts[] = {
    {"1体", "1명", "1 ally,1 enemy", "1 Verbündeten,1 Gegner", "1\u00A0allié,1\u00A0ennemi", "1 aliado,1 enemigo",
     "1คน,1\u00A0(คน|ตัว)", "1 đồng minh,1 kẻ địch"},
    {"1～2体", "1~2명", "1 to 2", "1-2", "1 à 2", "1 - 2", "1-2คน,1-2\u00A0(คน|ตัว)", "1-2"},
    {"1～3体", "1~3명", "1 to 3", "1-3", "1 à 3", "1 - 3", "1-3คน,1-3\u00A0(คน|ตัว)", "1-3"},
    {"2体", "2명", "2 allies,2 enemies", "2 Verbündeten,2 Gegnern", "2\u00A0alliés,2\u00A0ennemis",
     "2 aliados,2 enemigos", "2คน,2\u00A0(คน|ตัว)", "2 đồng minh,2 kẻ địch"},
    {"2～3体", "2~3명", "2 to 3", "2-3", "2 à 3", "2 - 3", "2-3คน,2-3\u00A0(คน|ตัว)", "2-3"},
    {"3体", "3명", "3 allies,3 enemies", "3 Verbündeten,3 Gegnern", "3\u00A0alliés,3\u00A0ennemis",
     "3 aliados,3 enemigos", "3คน,3\u00A0(คน|ตัว)", "3 đồng minh,3 kẻ địch"},
    {"3～4体", "3~4명", "3 to 4", "3-4", "3 à 4", "3 - 4", "3-4คน,3-4\u00A0(คน|ตัว)", "3-4"}};

// An unknown row gives an empty text, but the language is not checked and must be below 8.
// isEnText overrides the player's language.
std::string Wording(std::span<const Wordings> table, size_t row, bool isEnText) {
  const LanguageType language = isEnText ? LanguageType::EN : LocalizationManager::Language();
  return row < table.size() ? table[row][static_cast<size_t>(language)] : "";
}

// The entries of a family count from 1, behind All.
size_t RowOf(auto entry) { return static_cast<size_t>(entry) - 1; }

}  // namespace

std::string CardListExtensionModel::GetWeponBuffDebuffSkillEffectTypeText(CardRefineBuffDeBuffSkillEffectType type,
                                                                          bool isEnText) {
  // The entries go through the four stats for up and then again for down. Entry 6 has row 5, so
  // stat is 5 % 4 = 1 and direction is 5 / 4 = 1, which in English gives "P.DEF Reduc".
  const size_t stat = RowOf(type) % std::size(stats), direction = RowOf(type) / std::size(stats);
  // For All, 0 - 1 wraps to the largest size_t. Its remainder by 4 is 3, a valid stat, so only the
  // direction reveals that the entry has no text.
  if (direction >= std::size(directions)) return "";
  return Wording(stats, stat, isEnText) + Wording(directions, direction, isEnText);
}

std::string CardListExtensionModel::GetWeponAutoSkillText(CardRefineWeponAutoSkillType type, bool isEnText) {
  return Wording(autoSkillNames, RowOf(type), isEnText);
}

// Entry 2 has row 1, in English "1 to 2". The result may hold several alternatives, as in "1
// ally,1 enemy", and some columns use a no-break space, which is not the same character as a plain
// blank.
std::string CardListExtensionModel::GetMaxTergetNumText(CardRefineMaxTargetNumberType type, bool isEnText) {
  return Wording(targetCounts, RowOf(type), isEnText);
}

std::string CardListExtensionModel::GetCardSortingTypeString(CardSortingType cardSortingType) {
  static constexpr std::pair<int, const char*> labels[] = {
      {21589, "選択なし"}, {19306, "入手"},       {19829, "レベル"},     {19308, "レア度"},     {20110, "物理攻撃"},
      {20112, "魔法攻撃"}, {20114, "コスト"},     {20123, "物理防御"},   {20126, "魔法防御"},   {21590, "リリース"},
      {20038, "総合値"},   {22514, "セット"},     {51184, "防具スキル"}, {51185, "防具部位"},   {51186, "総攻撃値"},
      {51187, "総防御値"}, {51188, "物攻＋物防"}, {51189, "魔攻＋魔防"}, {51190, "物攻＋魔防"}, {51191, "魔攻＋物防"}};
  const auto index = static_cast<size_t>(cardSortingType);
  // The enum's number is the position in labels, so a new sorting type needs its label at the
  // matching place. A number past the end falls back to the first label.
  const auto [key, japanese] = labels[index < std::size(labels) ? index : 0];
  return LocalizationManager::Localize(key, japanese);
}

std::string CardListExtensionModel::GetCardOrderTypeString(CardOrderType cardOrderType, CardSortingType) {
  return cardOrderType == CardOrderType::Ascending ? "▲" : "▼";
}

}  // namespace Varek::Model::Card
