/*
 * Reads the addresses and messages of web pages and turns them into numbers, parameters, outside
 * addresses and screen links. The functions keep no state. Raw messages and page addresses are cut
 * up as plain text, while DestinationOf works on parameters already parsed and looks most special
 * screens up in a table.
 */
#include "game/view/web_view/PageCommands.h"

#include "engine/core/Log.h"
#include "engine/data/Text.h"

namespace Varek::View::WebView {

namespace {

// What becomes of a command whose parameter is missing or no number.
enum class Otherwise { PlainMoveIfMissing, PlainMove, Nothing };

// Rows are tried from top to bottom, so a banner goes before a series. A row without a fourth
// value gets PlainMoveIfMissing, because that is the enum's first value; keep it first.
constexpr struct {
  SceneType scene;
  const char* parameter;
  ScreenLink (*link)(int);
  Otherwise otherwise;
} destinations[] = {
    {SceneType::GachaAnimation, "bannerMstId", ScreenLink::GachaBanner},
    {SceneType::GachaAnimation, "gachaSeriesMstId", ScreenLink::GachaSeries},
    {SceneType::MissionTop, "missionMstId", ScreenLink::Mission},
    {SceneType::QuestEventTop, "tabTypeReserved", ScreenLink::EventTop},
    {SceneType::ItemShopCrystal, "crystalShopType", ScreenLink::CrystalShop},
    {SceneType::GveTop, "FromSceneValue", ScreenLink::GveTop},
    {SceneType::QuestEventMapScroll, "questAreaMstId", ScreenLink::EventMapScroll},
    {SceneType::ItemShopMain, "objectId", ScreenLink::ItemShop},
    {SceneType::QuestEventMap2D, "questAreaMstId", ScreenLink::EventMap2D, Otherwise::Nothing},
    {SceneType::VozTournamentBookieTop, "eventId", ScreenLink::TournamentBookie, Otherwise::Nothing},
    {SceneType::ShootingGachaTop, "shootingGachaSeriesId", ScreenLink::ShootingGacha, Otherwise::PlainMove},
};

std::vector<std::string> QueryPieces(std::string_view url) {
  const auto parts = Split(url, "?");
  // Only the text between the first and a second "?" counts: "p?a=1&b=2?c=3" gives "a=1" and
  // "b=2".
  return parts.size() < 2 ? std::vector<std::string>() : Split(parts[1], "&");
}

std::optional<ScreenLink> EventStagesOf(const Url::Query& arguments) {
  const auto area = IntegerOf(arguments, "questAreaMstId");
  // A missing time counts as 0, but one that is no number makes the whole link fail. The test
  // below asks whether there is a value, so 0 passes.
  const auto lastTime = arguments.Find("lastTime") ? IntegerOf(arguments, "lastTime") : 0;
  return area && lastTime ? std::optional(ScreenLink::EventStages(*area, *lastTime)) : std::nullopt;
}

}  // namespace

std::optional<int> IntegerOf(const Url::Query& parameters, std::string_view name) {
  const std::string* value = parameters.Find(name);
  return value ? ParseInt(*value) : std::nullopt;
}

Url::Query ParseRawMessage(std::string_view rawMessage) {
  const size_t scheme = rawMessage.find("://");
  if (scheme == rawMessage.npos) {
    Log::Error("A page's message has no scheme");
    return {};
  }
  Url::Query parameters;
  for (const std::string& piece : QueryPieces(Replace(rawMessage.substr(scheme), "://", "")))
    if (const auto parts = Split(piece, "="); parts.size() >= 2) parameters.Set(parts[0], parts[1]);
  return parameters;
}

std::string ExternalAddress(std::string place, const Url::Query& parameters) {
  char separator = '?';
  // The first parameter gets "?", later ones "&". If only "web" is there, the place stays as it
  // is.
  for (const auto& [name, value] : parameters.Pairs())
    if (name != "web") place += std::exchange(separator, '&') + name + "=" + value;
  return place;
}

int IgnoredErrorOf(std::string_view url) {
  constexpr std::string_view key = "ignErr=";
  for (const std::string& piece : QueryPieces(url)) {
    if (!piece.starts_with(key)) continue;
    if (const auto code = ParseInt(piece.substr(key.size()))) return *code;
    // The first "ignErr" decides, even if it is no number: "ignErr=x&ignErr=5" gives 0.
    break;
  }
  Log::Warning("The page's address names no error that it expects");
  return 0;
}

std::optional<ScreenLink> DestinationOf(const Url::Query& arguments) {
  constexpr int itemsTab = 5;
  const std::string* name = arguments.Find("scene");
  if (!name) return {};
  // An unknown name becomes None, which matches no row and reaches the plain link at the end.
  const SceneType scene = ValueOf<SceneType>(*name).value_or(SceneType::None);
  // Without an area this screen is opened plainly below.
  if (scene == SceneType::QuestStageMenu && arguments.Find("questAreaMstId")) return EventStagesOf(arguments);
  for (const auto& row : destinations) {
    if (row.scene != scene) continue;
    if (const auto value = IntegerOf(arguments, row.parameter)) return row.link(*value);
    if (row.otherwise == Otherwise::Nothing) return {};
    // A parameter that is there but unreadable stops the move. If it is missing, the search goes
    // on, so a gacha without a banner can still find its series.
    if (row.otherwise == Otherwise::PlainMoveIfMissing && arguments.Find(row.parameter)) return {};
  }
  return scene == SceneType::ItemShopMain ? ScreenLink::ItemShop(itemsTab) : ScreenLink{scene};
}

}  // namespace Varek::View::WebView
