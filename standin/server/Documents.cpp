#include "standin/server/Documents.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/data/Bytes.h"
#include "engine/data/RecordJson.h"
#include "engine/data/Text.h"
#include "framework/documents/DocumentDatabase.h"
#include "game/net/config/GetConfigRes.h"
#include "standin/Sentences.h"
#include "standin/server/OutsideService.h"
#include "standin/server/SigningKey.h"

namespace Standin {

using namespace Engine;
using Korvo::DocumentQuery;
using Varek::Net::Http::Config::GetConfigRes;
using ChangeType = Korvo::DocumentChange::Type;

// Every change is kept, so that a listener who was cut off can be told what it has missed. The number of changes so far
// is the collection's version.
struct DocumentCollection {
  struct Change {
    std::string contents;  // as JSON; empty: it was removed
    int before{};          // the version that the same document's last change led to; 0: there was none
    RECORD(DocumentCollection::Change, contents, before)
  };
  std::vector<Change> changes;
  std::map<std::string, int> versions;  // of the documents that are there, by id

  int Version() const { return static_cast<int>(changes.size()); }
  Json ContentsAt(int version) const {
    return version ? Json::Parse(changes[version - 1].contents).value_or(Json()) : Json();
  }

  RECORD(DocumentCollection, changes, versions)
};

struct DocumentProject {
  std::map<std::string, std::string> accounts;  // digests of the passwords, by address
  std::map<std::string, DocumentCollection> collections;
  RECORD(DocumentProject, accounts, collections)
};

struct DocumentProjects {
  std::map<std::string, DocumentProject> byId;
  RECORD(DocumentProjects, byId)
};

namespace {

constexpr int badRequest = 400, forbidden = 403;
constexpr std::string_view listenPath = "/services/documents/listen";

// --- Accounts

DocumentProject& ProjectOf(const Json& request, World& world) {
  const auto isMeant = [&](const auto& project) {
    return project.projectId == request["project"].Text() && project.apiKey == request["apiKey"].Text();
  };
  const auto& config = world.config.One<GetConfigRes>();
  if (std::ranges::none_of(config.firestoreConfig, isMeant) && std::ranges::none_of(config.vozFirestoreConfig, isMeant))
    throw ApiError(forbidden, "No project has this key");
  return world.shared.One<DocumentProjects>().byId[request["project"].Text()];
}

std::string DigestOf(const Json& request) {
  return ToHexadecimal(HmacSha256(request["project"].Text() + request["eMail"].Text(), request["password"].Text()));
}

// None for an address that isn't one of the game's: "user000000012@…". Sessions begin with it, too.
Player* PlayerOf(std::string_view address, World& world) {
  constexpr std::string_view beginning = "user";
  if (!address.starts_with(beginning)) return nullptr;
  const auto userId = ParseInt(address.substr(beginning.size(), address.find('@') - beginning.size()));
  return userId ? world.Find(*userId) : nullptr;
}
Player* ReaderOf(const Json& request, World& world) { return PlayerOf(request["session"].Text(), world); }

// Empty without such an account.
std::string SessionOf(const DocumentProject& project, const std::string& eMail) {
  const auto account = project.accounts.find(eMail);
  return account == project.accounts.end() ? "" : eMail + " " + ToHexadecimal(Sha256(account->second));
}

// Only the player's own installation registers their address, and may do so again with another password. It numbers the
// request, so that nobody who has recorded one brings back an older password.
const ServiceOperation createUser("documents/create_user", [](const Json& request, World& world) {
  const std::string &address = request["eMail"].Text(), &password = request["password"].Text();
  if (address.empty() || password.empty()) throw ApiError(badRequest, "An address and a password are needed");
  Player* player = PlayerOf(address, world);
  const int64_t number = request["number"].Int64();
  const std::string words = fmt::format("{} {} {}", address, password, number);
  if (!player || !IsSignedFor(player->account, words, request["signature"].Text()) ||
      !IsNewCall(*player, "documents/create_user", number))
    throw ApiError(forbidden, "The address is another player's");
  auto& accounts = ProjectOf(request, world).accounts;
  std::erase_if(accounts, [&](const auto& account) { return PlayerOf(account.first, world) == player; });
  accounts[address] = DigestOf(request);
  return Json::Object();
});

const ServiceOperation signIn("documents/sign_in", [](const Json& request, World& world) {
  const DocumentProject& project = ProjectOf(request, world);
  const auto account = project.accounts.find(request["eMail"].Text());
  if (account == project.accounts.end() || account->second != DigestOf(request))
    throw ApiError(forbidden, "The address or the password is wrong");
  return Json::Object({{"session", SessionOf(project, account->first)}});
});

// --- Reading and listening

DocumentQuery QueryOf(const Json& request) {
  DocumentQuery query;
  if (std::string error; !FromJson(request["query"], query, error)) throw ApiError(badRequest, error);
  return query;
}

const DocumentCollection& CollectionOf(const Json& request, World& world) {
  DocumentProject& project = ProjectOf(request, world);
  const std::string& session = request["session"].Text();
  if (session.empty() || session != SessionOf(project, session.substr(0, session.find(' '))))
    throw ApiError(forbidden, "Sign in first");
  static const DocumentCollection none;  // anybody may ask for any name
  const auto found = project.collections.find(QueryOf(request).collection);
  return found == project.collections.end() ? none : found->second;
}

bool IsIn(const DocumentQuery& query, const Json& contents) {
  if (contents.IsNull() || (!query.orderField.empty() && !contents.Has(query.orderField))) return false;
  const Json& value = contents[query.filterField];
  return query.filterField.empty() || (value.IsNumber() && value.Double() > query.greaterThan);
}

MadeDocuments::List KeptIn(const DocumentCollection& collection) {
  MadeDocuments::List documents;
  for (const auto& [id, version] : collection.versions) documents.all.emplace_back(id, collection.ContentsAt(version));
  return documents;
}

Json ChangeThatAdds(const std::string& id, const Json& contents) {
  return Json::Object({{"id", id}, {"type", static_cast<int>(ChangeType::Added)}, {"contents", contents}});
}

Json Select(const MadeDocuments::List& documents, const DocumentQuery& query) {
  std::multimap<double, Json> ordered;
  for (const auto& [id, contents] : documents.all) {
    if (!IsIn(query, contents)) continue;
    ordered.emplace(contents[query.orderField].Double(), ChangeThatAdds(id, contents));
  }
  Json selected = Json::Array();
  for (auto& [place, document] : ordered) selected.Add(std::move(document));
  return selected;
}

// All of them: some megabytes, of which a copy would take long. Null when each reader gets them in their own words.
std::shared_ptr<const std::string> TextOf(const MadeDocuments::List& documents) {
  if (!documents.text) {
    std::string text = "[";
    for (const auto& [id, contents] : documents.all)
      if (IsIn({}, contents)) text += (text.size() > 1 ? "," : "") + ChangeThatAdds(id, contents).Write();
    documents.text = std::make_shared<std::string>(std::move(text += ']'));
  }
  return HasSentences(*documents.text) ? nullptr : documents.text;
}

void SendSnapshot(World& world, const ServiceListener& line, int version, Json changes) {
  const Json snapshot = Json::Object({{"version", version}}).Set("changes", std::move(changes));
  line.socket->Send(JsonFor(ReaderOf(line.request, world), snapshot.Write()));
}

// For a listener, a document that comes to match its query is added, and one that no longer does is removed.
void SendChange(World& world, const ServiceListener& line, const DocumentCollection& collection, int version) {
  const DocumentQuery query = QueryOf(line.request);
  const Json before = collection.ContentsAt(collection.changes[version - 1].before);
  const Json after = collection.ContentsAt(version);
  const bool was = IsIn(query, before), is = IsIn(query, after);
  if (!was && !is) return;
  const ChangeType type = !was ? ChangeType::Added : is ? ChangeType::Modified : ChangeType::Removed;
  SendSnapshot(world, line, version,
               Json::Array({Json::Object({{"type", static_cast<int>(type)}, {"contents", is ? after : before}})}));
}

Json Added(const Json& contents) {
  return Json::Array({Json::Object({{"type", static_cast<int>(ChangeType::Added)}, {"contents", contents}})});
}

const ServiceOperation read("documents/read", [](const Json& request, World& world) -> JsonText {
  const DocumentCollection& collection = CollectionOf(request, world);
  const DocumentQuery query = QueryOf(request);
  const auto made = MadeDocuments::Of(world, query.collection);
  const bool isWhole = query.filterField.empty() && query.orderField.empty();
  if (const auto text = made && isWhole ? TextOf(*made) : nullptr) return JsonText(text);
  return JsonFor(ReaderOf(request, world), made ? Select(*made, query) : Select(KeptIn(collection), query));
});

void ListenToMade(World& world, const ServiceListener& line, const MadeDocuments::List& documents, int since) {
  const DocumentQuery query = QueryOf(line.request);
  const int count = static_cast<int>(documents.all.size());
  if (since < 0) return SendSnapshot(world, line, count, Select(documents, query));
  for (int number = since; number < count; number++)
    if (const Json& contents = documents.all[number].second; IsIn(query, contents))
      SendSnapshot(world, line, number + 1, Added(contents));
}

const ServiceStream listen("documents/listen", [](const ServiceListener& line, World& world) {
  const DocumentCollection& collection = CollectionOf(line.request, world);
  const int since = line.request["since"].Int(-1);
  if (const auto made = MadeDocuments::Of(world, QueryOf(line.request).collection))
    return ListenToMade(world, line, *made, since);
  if (since < 0)
    return SendSnapshot(world, line, collection.Version(), Select(KeptIn(collection), QueryOf(line.request)));
  for (int version = since; version < collection.Version();) SendChange(world, line, collection, ++version);
});

std::vector<ServiceListener> ListenersTo(World& world, const std::string& project, const std::string& collection) {
  std::vector<ServiceListener> lines;
  for (const ServiceListener& line : world.serviceLines)
    if (line.path == listenPath && line.request["project"].Text() == project &&
        line.request["query"]["collection"].Text() == collection)
      lines.push_back(line);
  return lines;
}

}  // namespace

std::string Documents::BattleProject(World& world, int shard) {
  return world.config.One<GetConfigRes>().firestoreConfig.at(shard).projectId;
}

std::string Documents::ChampionshipProject(World& world, int shard) {
  return world.config.One<GetConfigRes>().vozFirestoreConfig.at(shard).projectId;
}

void Documents::Set(const std::string& id, const Json& contents) { Change(id, contents.Write()); }
void Documents::Remove(const std::string& id) { Change(id, {}); }

void Documents::Change(const std::string& id, std::string contents) {
  DocumentCollection& held = world.shared.One<DocumentProjects>().byId[project].collections[collection];
  const bool isRemoved = contents.empty();
  held.changes.push_back({std::move(contents), held.versions[id]});
  held.versions[id] = held.Version();
  if (isRemoved) held.versions.erase(id);
  for (const ServiceListener& line : ListenersTo(world, project, collection))
    SendChange(world, line, held, held.Version());
}

bool Documents::IsHeard() const { return !ListenersTo(world, project, collection).empty(); }

void Documents::Tell(int number, const Json& contents) {
  for (const ServiceListener& line : ListenersTo(world, project, collection))
    if (IsIn(QueryOf(line.request), contents)) SendSnapshot(world, line, number, Added(contents));
}

MadeDocuments::Shared MadeDocuments::Of(World& world, const std::string& collection) {
  const size_t numbers = std::min(collection.find_first_of("0123456789"), collection.size());
  const MadeDocuments* made = Find(collection.substr(0, numbers));
  return made ? made->make(world, collection.substr(numbers)) : nullptr;
}

}  // namespace Standin
