/*
 * Fetches two small JSON files before login and turns them into values. Get loads a text, Read
 * parses it into a record, and whatever goes wrong on the way becomes an empty optional and a
 * warning in the log. The pre-login data goes straight to the caller, while the migration state is
 * stored in Preferences, where ServerMigration reads it during login.
 */
#include "game/controller/login/PreLoginData.h"

#include "engine/core/Log.h"
#include "engine/data/RecordJson.h"
#include "engine/device/Preferences.h"
#include "framework/http/Connection.h"
#include "game/config/EnvironmentDefine.h"

namespace Varek::Controller::Login {

using Config::EnvironmentDefine;

namespace {

// How the log begins to tell of a file that didn't come or can't be read.
constexpr const char *dataFailed = "########## プレログインデータ取得 Error",
                     *migrationFailed = "########## サーバー移行状態取得 Error";
constexpr float longestAnswer = 10;  // seconds; the title waits for it, and can do without

// Gives a value only if the text parses, is a JSON object and fits the fields of T. The text [] is
// valid JSON but no object, so it yields nothing. The text in failed only begins the warning.
template <class T>
std::optional<T> Read(const std::string& text, const char* failed) {
  T value;
  std::string error;
  const auto json = Json::Parse(text, &error);
  if (json && json->IsObject() && FromJson(*json, value, error)) return value;
  Log::Warning("{} {}", failed, error);
  return std::nullopt;
}

// Gives the file's text, or nothing.
void Get(const std::string& url, const char* failed,
         const std::function<void(const std::optional<std::string>&)>& onFinish) {
  const auto connection = GetConnection::Create(url);
  // Both handlers hold their own copy of onFinish, since the answer can come after Get has
  // returned. They are set before Start, so no answer can arrive without a receiver.
  connection->SetEventHandlers([onFinish](WWW& answer) { onFinish(answer.Text()); },
                               [onFinish, failed](const KorvoHttpException& error) {
                                 Log::Warning("{} {}", failed, error.ToString());
                                 onFinish(std::nullopt);
                               });
  connection->SetTimeout(longestAnswer);
  connection->Start();
}

std::optional<PreLoginDataValue> ReadPreLoginData(const std::string& json) {
  Log::Debug("########## プレログインデータ json = {}", json);
  return Read<PreLoginDataValue>(json, dataFailed);
}

std::optional<bool> ReadServerMigration(const std::string& json) {
  Log::Debug("########## サーバー移行判定 json = {}", json);
  const auto migration = Read<ServerMigrationValue>(json, migrationFailed);
  // Unreadable is kept apart from switched off, so that CheckServerMigration can tell its caller
  // which it was.
  if (!migration) return std::nullopt;
  // Any status other than "0" counts as in force: "1" gives true, and so would "2".
  const bool isInForce = migration->serverMigrationStatus != "0";
  Log::Debug("########## サーバー移行状態 {}", isInForce ? "ON" : "OFF");
  return isInForce;
}

}  // namespace

// The base is joined as it stands, without a slash in between, so it has to bring its own.
std::string PreLoginData::GetPreLoginDataURL() {
  return EnvironmentDefine::GetPreLoginDataUrl() + "prelogin/preLoginData.json";
}
std::string PreLoginData::GetServerMigrationURL() {
  return EnvironmentDefine::GetServerMigrationUrl() + "migration/serverMigration.json";
}

void PreLoginData::GetPreLoginData(std::function<void(const std::optional<PreLoginDataValue>&)> onFinish) {
  const std::string url = GetPreLoginDataURL();
  Log::Debug("########## GetPreLoginData url = {}", url);
  Get(url, dataFailed, [onFinish = std::move(onFinish)](const std::optional<std::string>& text) {
    // onFinish is called in either case, with nothing if the file didn't come or couldn't be
    // parsed.
    onFinish(text ? ReadPreLoginData(*text) : std::nullopt);
  });
}

void PreLoginData::CheckServerMigration(std::function<void(bool isRead)> onFinish) {
  const std::string url = GetServerMigrationURL();
  Log::Debug("########## サーバー移行状態のチェック");
  Log::Debug("########## サーバー移行状態判定 url = {}", url);
  Get(url, migrationFailed, [onFinish = std::move(onFinish)](const std::optional<std::string>& text) {
    const auto isInForce = text ? ReadServerMigration(*text) : std::nullopt;
    // Written even when the file couldn't be read, and then as 0, which replaces a 1 from an
    // earlier start. That matters because ServerMigrationExec takes a missing entry for 1.
    Preferences::SetInt("Server#Migration#Status", isInForce.value_or(false));
    onFinish(isInForce.has_value());
  });
}

// Text that can't be read counts as no migration.
bool PreLoginData::IsServerMigration(const std::string& json) { return ReadServerMigration(json).value_or(false); }

}  // namespace Varek::Controller::Login
