/*
 * Checks how a sentence that is built in English becomes words in the reader's language. Sentence
 * packs a pattern with its arguments into a plain string, and TextFor turns that into words for
 * the locale in the reader's account, which Speak sets. JsonFor and PackedFor do the same inside a
 * push and inside a packed answer. The last test goes the whole way, from a refused request to the
 * reason that the client hears.
 */
#include "engine/data/MessagePack.h"
#include "game/net/common/AppRecords.h"
#include "game/net/mystery/MysteryApi.h"
#include "standin/Sentences.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

struct SentencesTest : StandinFixture {
  // To somebody whose game speaks this language.
  void Speak(const std::string& locale, const std::function<void(Player&)>& action) {
    server.Run([&](World& world) {
      Player& reader = world.FindOrAdd("ann");
      reader.account.locale = locale;
      action(reader);
    });
  }
};

TEST_F(SentencesTest, EachLanguageHasItsOwnWordsOrderAndPlurals) {
  constexpr const char *en = "en_US", *kr = "ko_KR", *de = "de_DE", *fr = "fr_FR", *es = "es_ES", *th = "th_TH",
                       *vn = "vi_VN", *points = "{0} {0|point|points}.", *life = "+{0} Life.";
  // The number decides the form by the rules of the language: 0 is plural in English but singular
  // in French. The Korean object particle follows the last sound of the name, so 달 takes 을 and 바다
  // takes 를. An argument that reads "{1}" must not be filled in, and the stray marks around the
  // final "a" vanish.
  const struct {
    const char* locale;
    std::string text, words;
  } cases[] = {
      {en, Sentence(points, 1), "1 point."},
      {en, Sentence(points, 0), "0 points."},
      {es, Sentence(life, 1), "+1 Vida."},
      {es, Sentence(life, 21), "+21 Vidas."},
      {fr, Sentence(life, 0), "+0 Vie."},
      {fr, Sentence(life, 2), "+2 Vies."},
      {kr, Sentence(life, 2), "생명 +2."},
      {th, Sentence("{0} has come.", "Ann"), "Ann มาแล้ว"},
      {kr, Sentence("{0} has found {1}!", "Ann", "달"), "Ann님이 달을 발견했습니다!"},
      {kr, Sentence("{0} has found {1}!", "Ann", "바다"), "Ann님이 바다를 발견했습니다!"},
      {es, Sentence("{0} can't be invited.", "Ann"), "No puedes invitar a Ann."},
      {vn, Sentence("{0} has come.", "Ann"), "Ann đã đến."},
      // Joined to other text, and one within the other.
      {de, "[1]" + Sentence("{0}'s {1} rises by {2}.", "Ann", Sentence("P.ATK"), 5) + "\n" + Sentence("A god"),
       "[1]Ann: P.ANG steigt um 5.\nEine Gottheit"},
      // What players have written stays as it is, and so does what nobody has translated.
      {de, Sentence("{0} attacks.", "{1}"), "{1} greift an."},
      {de, "A god", "A god"},
      {de, Sentence("Nobody ever says this."), "Nobody ever says this."},
      {de, "\uFDD1a\uFDD0\uFDD0\uFDD0\uFDD0\uFDD0", "a"},
  };
  for (const auto& each : cases)
    Speak(each.locale, [&](Player& reader) { EXPECT_EQ(TextFor(&reader, each.text), each.words); });
  EXPECT_EQ(TextFor(nullptr, Sentence(points, 2)), "2 points.");
}

TEST_F(SentencesTest, WhoWritesOneThemselvesCantMakeItEndless) {
  std::string places;
  // Filled in completely, this would come to 10,000 times 1,000 letters, ten million in all.
  for (int i = 0; i < 10'000; i++) places += "{0}";
  EXPECT_LT(TextFor(nullptr, Sentence(places, std::string(1'000, 'a'))).size(), 50'000u);
}

TEST_F(SentencesTest, AnswersAndPushesTurnIntoWords) {
  // The quotes in the name would break the JSON if the words went in unescaped.
  const std::string sentence = Sentence("{0} has come.", "\"The Owl\""), words = "\"The Owl\" ist da.";
  Speak("de_DE", [&](Player& reader) {
    const auto push = Engine::Json::Parse(JsonFor(&reader, Engine::Json::Object({{"data", sentence}}).Write()));
    EXPECT_EQ(push.value()["data"].Text(), words);
    Varek::CommonRes answer{.success = true, .message = sentence};
    std::string error;
    const std::string packed = PackedFor(&reader, Engine::Pack(answer, Engine::PackedBy::Server));
    // Until here answer holds the untranslated sentence, so the comparison below passes only if
    // Unpack has brought the words.
    ASSERT_TRUE(Engine::Unpack(packed, answer, error)) << error;
    EXPECT_EQ(answer.message, words);
  });
}

TEST_F(SentencesTest, ARefusalIsInTheReadersLanguage) {
  LogIn();
  Speak("de_DE", [](Player&) {});
  std::string reason;
  Varek::MysteryApi::GuessMysteryMan("", {}, [&](const auto& errors) { reason = errors.at(0).reason; });
  StepUntil([&] { return !reason.empty(); });
  EXPECT_EQ(reason, "Es fehlt ein Name.");
}

}  // namespace Standin
