#pragma once
#include "engine/data/Record.h"
#include "framework/services/ServiceCall.h"

namespace Korvo {

// A collection, or a part of it:
//   collection.WhereGreaterThan("microtime", start).OrderBy("microtime")
struct DocumentQuery {
  std::string collection;
  std::string filterField;  // empty: all documents
  double greaterThan{};
  std::string orderField;  // empty: by their ids, as texts

  DocumentQuery WhereGreaterThan(std::string field, double value) const {
    return {collection, std::move(field), value, orderField};
  }
  DocumentQuery OrderBy(std::string field) const { return {collection, filterField, greaterThan, std::move(field)}; }

  RECORD(DocumentQuery, collection, filterField, greaterThan, orderField)
};

struct DocumentChange {
  enum class Type { Added, Modified, Removed };
  Type type{};
  Json contents;  // of a removed document, the last ones
};

// A project of the cloud's document database, as one who has signed in to it sees it. Main thread only.
class DocumentDatabase {
 public:
  struct Options {
    std::string appId, apiKey, projectId;
  };
  explicit DocumentDatabase(Options options) : options(std::move(options)) {}

  RoutineOf<ServiceAnswer> SignIn(std::string eMail, std::string password);
  RoutineOf<ServiceAnswer> CreateUser(std::string eMail, std::string password) const;

  // The answer may be large: DocumentsOf is for the background. It gives ids and contents in the query's order, and
  // throws std::runtime_error when the answer is damaged.
  RoutineOf<ServiceAnswer> Read(const DocumentQuery& query) const;
  static std::vector<Json::Member> DocumentsOf(const ServiceAnswer& answer);

  // The first snapshot has all that matches as added, each later one what has changed; a cut connection loses none and
  // repeats none. They come in the background, one after another. Gives the function that stops it.
  using OnSnapshot = std::function<void(std::vector<DocumentChange> changes)>;
  std::function<void()> Listen(const DocumentQuery& query, OnSnapshot onSnapshot) const;

 private:
  Json Request() const;

  Options options;
  std::string session;
};

}  // namespace Korvo
