/*
 * Reads HTML with the litehtml library and turns it into a LaidPage that can be painted without
 * the library. Container answers the library's calls. While the document is created, it supplies
 * style sheets and collects the addresses of missing sheets and of pictures. LayOut then takes the
 * pictures' bytes, lets the library place everything and has it draw; the drawing calls only add
 * pieces to the page. Links are gathered last, from the places that the layout has given them.
 */
#include "engine/web/HtmlDocument.h"

#include <litehtml/litehtml.h>

#include <list>
#include <unordered_map>

#include "engine/data/Text.h"
#include "engine/net/Url.h"
#include "engine/render/text/TextLines.h"
#include "engine/ui/looks/Shape.h"

namespace Engine {

namespace {

// Text of weight 600 and more is bold. Larger corners are cut down to largestRadius, which limits
// the size of the sprites drawn for round boxes.
constexpr int defaultFontSize = 26, boldWeight = 600, largestRadius = 48;
// The share of a line's height that lies above the baseline.
constexpr float ascentOfLine = 0.8f;

// The context has no other rules for plain elements: without a display rule here, a div would run
// on within the line, and the text of a script or style element could show on the page.
constexpr const char* defaultStyleSheet = R"(
html, body, div, p, h1, h2, h3, h4, h5, h6, ul, ol, dl, dt, dd, hr, pre, blockquote, center, form, header, footer, nav,
  main, section, article, aside, figure, figcaption, address { display: block }
head, link, meta, script, style, title, template, [hidden] { display: none }
body { margin: 16px }
p, ul, ol, dl, pre, blockquote, figure { margin-top: 1em; margin-bottom: 1em }
h1, h2, h3, h4, h5, h6, b, strong, th { font-weight: bold }
h1 { font-size: 1.6em; margin: 0.6em 0 } h2 { font-size: 1.3em; margin: 0.8em 0 } h3, h4, h5, h6 { margin: 1em 0 }
i, em, cite { font-style: italic } small { font-size: 0.8em } big { font-size: 1.2em }
u, ins, a { text-decoration: underline } s, del, strike { text-decoration: line-through } a { color: #0645ad }
center, th { text-align: center } pre { white-space: pre } br { display: inline-block } img { display: inline-block }
ul, ol { padding-left: 40px } ul { list-style-type: disc } ol { list-style-type: decimal } li { display: list-item }
dd, blockquote { margin-left: 40px } hr { margin: 0.5em 0; border-top: 1px solid gray }
table { display: table; border-collapse: separate; border-spacing: 2px } caption { display: table-caption }
thead { display: table-header-group } tbody { display: table-row-group } tfoot { display: table-footer-group }
tr { display: table-row } td, th { display: table-cell; padding: 2px; vertical-align: middle }
)";

// Shared by the documents, so the style sheet is parsed once. It is never destroyed, since
// documents use it as long as they live.
litehtml::context& Context() {
  static auto& context = *[] {
    auto* fresh = new litehtml::context;
    fresh->load_master_stylesheet(defaultStyleSheet);
    return fresh;
  }();
  return context;
}

// The library counts y downwards from the top of the page, the engine upwards, and a Rect starts
// at its lower edge: a box at y 10 with height 20 starts at -30 and ends at -10.
Rect RectOf(const litehtml::position& place) {
  return {float(place.x), float(-place.bottom()), float(place.width), float(place.height)};
}

Color ColorOf(const litehtml::web_color& color) {
  return Color::FromBytes(color.red, color.green, color.blue, color.alpha);
}

// What a font handle of the library points to. The widths are kept because the same words come up
// again and again during layout.
struct PageFont {
  float Measure(std::string_view text) const { return TextLayout::PreferredSize(text, *style).x; }

  // Spaces at the end of a line take no room, so one is measured between two letters.
  int Width(const char* word) {
    const auto [known, isNew] = widths.try_emplace(word);
    // Measured once for each text and rounded to whole pixels, as the library wants it. If "n n"
    // is 31.4 wide and "nn" 24, a space takes 7.
    if (isNew) known->second = std::lround(known->first == " " ? Measure("n n") - Measure("nn") : Measure(word));
    return known->second;
  }

  std::shared_ptr<const TextStyle> style;
  unsigned decoration{};
  std::unordered_map<std::string, int> widths;
};

PageFont& FontOf(litehtml::uint_ptr handle) { return *reinterpret_cast<PageFont*>(handle); }

// The boxes of a link: its own, or those of its words and pictures, joined line by line.
void AddAreas(const litehtml::element& element, std::vector<Rect>& areas) {
  // An inline element with children has no single box of its own that would fit a link broken over
  // lines, so its children are asked, down to the words and pictures.
  if (element.get_display() == litehtml::display_inline && element.get_children_count() > 0) {
    for (size_t i = 0; i < element.get_children_count(); i++) AddAreas(*element.get_child(int(i)), areas);
    return;
  }
  litehtml::position place = element.get_placement();
  // The placement covers the content alone; with the padding, the whole button of a link can be
  // hit.
  place += element.get_paddings();
  const Rect area = RectOf(place);
  if (area.IsEmpty() || !element.is_visible()) return;
  // An equal lower edge counts as the same line. Words at x 0 with width 30 and at x 36 with width
  // 20 become one area of width 56, so the gap between them belongs to the link, too.
  if (areas.empty() || areas.back().y != area.y) return areas.push_back(area);
  areas.back().width = std::max(areas.back().width, area.Max().x - areas.back().x);
}

}  // namespace

// What the library asks for while it reads, measures and draws. Drawing only fills the list of pieces.
class HtmlDocument::Container final : public litehtml::document_container {
 public:
  using Handle = litehtml::uint_ptr;
  using Position = litehtml::position;

  Container(const std::string& html, std::string url, Files styleSheets, Vector2 window)
      : url(std::move(url)), styleSheets(std::move(styleSheets)), window(window) {
    // The whole reading happens in this call, and it already uses the address, the style sheets
    // and the window. Afterwards the two sets of wanted addresses are filled.
    document = litehtml::document::createFromUTF8(html.c_str(), this, &Context());
  }

  LaidPage LayOut(const Files& files) {
    // The textures have to be there before render, which asks for the pictures' sizes.
    for (const auto& [address, bytes] : files)
      textures[address] = Texture::FromBytes({bytes.begin(), bytes.end()}, address);
    document->render(int(window.x));
    // Set before draw, which adds its pieces to this page and takes the height for the background
    // of the root. A short page is still as high as the window.
    page = {.height = std::max(float(document->height()), window.y)};
    // The clip spans the whole page, so that the library also draws what lies below the window.
    const Position all(0, 0, int(window.x), int(page.height));
    document->draw(0, 0, 0, &all);
    if (const auto root = document->root())
      for (const auto& anchor : root->select_all("a[href]")) AddLink(*anchor);
    // Moved out to save copying the pieces. Another call starts with a new page, while textures
    // and round shapes stay.
    return std::move(page);
  }

  // --- Words

  Handle create_font(const char*, int size, int weight, litehtml::font_style slant, unsigned decoration,
                     litehtml::font_metrics* metrics) override {
    constexpr int largest = 200;
    // A size of 0 becomes 1. The text doesn't wrap by itself, because the library breaks the lines
    // and hands over single words.
    const TextStyle style{.size = float(std::clamp(size, 1, largest)),
                          .isBold = weight >= boldWeight,
                          .isItalic = slant == litehtml::fontStyleItalic,
                          .isRich = false,
                          .wraps = false,
                          .alignY = AlignY::Middle};
    const float height = TextLayout::PreferredSize("x", style).y;
    metrics->height = int(std::ceil(height));
    // A measured height of 30.2 gives height 31, ascent 24 and descent 7. The descent is what
    // remains, so that both add up to the height in spite of the rounding.
    metrics->ascent = int(height * ascentOfLine);
    metrics->descent = metrics->height - metrics->ascent;
    metrics->x_height = int(style.size / 2);
    // Spaces are drawn only in decorated text, where the line has to run on between the words.
    metrics->draw_spaces = decoration != 0;
    // The handle is the font's address, so the fonts are kept in a list, which never moves its
    // elements as it grows.
    return reinterpret_cast<Handle>(&fonts.emplace_back(PageFont{std::make_shared<TextStyle>(style), decoration}));
  }
  // Fonts stay until the container goes. The document is the last member and so is destroyed
  // first, while the fonts still exist. Words share the style and remain drawable after that.
  void delete_font(Handle) override {}
  int text_width(const char* text, Handle font) override { return FontOf(font).Width(text); }
  // 12 points are 16 pixels.
  int pt_to_px(int points) const override { return points * 4 / 3; }
  int get_default_font_size() const override { return defaultFontSize; }
  const char* get_default_font_name() const override { return "sans-serif"; }

  void transform_text(std::string& text, litehtml::text_transform kind) override {
    if (kind == litehtml::text_transform_uppercase) text = ToUpper(text);
    if (kind == litehtml::text_transform_lowercase) text = ToLower(text);
  }

  // A word ends where a line may: Thai and Japanese have no spaces between theirs, and French has some before its
  // signs.
  void split_text(const char* text, const std::function<void(const char*)>& onWord,
                  const std::function<void(const char*)>& onSpace) override {
    // The breaks are counted in UTF-16 units, and breaks[i] tells whether a line may end before
    // unit i. The loop below relies on an entry for the end of the text that is true.
    const std::u16string all = ToUtf16(text);
    const std::vector<bool> breaks = FindLineBreaks(all);
    const auto isSpace = [&](size_t at) { return std::u16string_view(u" \t\n\r\f").find(all[at]) != all.npos; };
    // A space parts two words only if a line may break after it or another space follows. In "Oui
    // !" no break is allowed before the sign, so the space stays inside the word and the sign
    // can't slip onto the next line.
    const auto isGap = [&](size_t at) { return isSpace(at) && (breaks[at + 1] || isSpace(at + 1)); };
    for (size_t from = 0, to = 0; from < all.size(); from = to) {
      // White space is handed over one character at a time; a word grows until a break or a gap.
      to = from + 1;
      const bool isWord = !isSpace(from);
      while (isWord && !breaks[to] && !isGap(to)) to++;
      (isWord ? onWord : onSpace)(FromUtf16(all.substr(from, to - from)).c_str());
    }
  }

  void draw_text(Handle, const char* text, Handle handle, litehtml::web_color color, const Position& place) override {
    const PageFont& font = FontOf(handle);
    // Blank text needs no piece, but its underline is still drawn below.
    if (!IsBlank(text)) page.pieces.push_back({RectOf(place), ColorOf(color), LaidPage::Word{text, font.style}});
    const auto line = [&](int y) { Fill({place.x, y, place.width, 1}, color); };
    // In a place at y 100 with height 31, the underline comes at 100 + 24 + 3 = 127. It is added
    // after the word and so lies over it.
    if (font.decoration & litehtml::font_decoration_underline) line(place.y + int(place.height * ascentOfLine) + 3);
    if (font.decoration & litehtml::font_decoration_linethrough) line(place.y + place.height / 2);
  }

  // Numbers of lists come as words.
  void draw_list_marker(Handle, const litehtml::list_marker& marker) override { Fill(marker.pos, marker.color); }

  // --- Boxes and pictures

  void load_image(const char* source, const char* base, bool) override {
    // Stored as a whole address, since the caller has to use the same one as the key when it
    // passes the bytes to LayOut.
    if (const std::string address = Resolve(source, base); !address.empty()) pictures.insert(address);
  }

  void get_image_size(const char* source, const char* base, litehtml::size& size) override {
    // A picture that wasn't supplied has the size 0 by 0, so it takes no room unless the page
    // itself states a size.
    const TexturePtr texture = TextureOf(source, base);
    size.width = texture ? int(texture->Size().x) : 0;
    size.height = texture ? int(texture->Size().y) : 0;
  }

  void draw_background(Handle, const litehtml::background_paint& back) override {
    // The upper left radius stands for all four corners.
    if (const int radius = back.border_radius.top_left_x; radius > 0 && !back.is_root)
      AddRound(back.border_box, back.color, radius, 0);
    else
      Fill(back.is_root ? Position(0, 0, int(window.x), int(page.height)) : back.clip_box, back.color);
    // Added after the colour, so that the picture lies on top of it.
    if (const TexturePtr texture = TextureOf(back.image.c_str(), back.baseurl.c_str()))
      page.pieces.push_back(
          {RectOf({back.position_x, back.position_y, back.image_size.width, back.image_size.height}), {}, texture});
  }

  void draw_borders(Handle, const litehtml::borders& all, const Position& box, bool) override {
    // With round corners the border is a single ring, which takes its colour and width from the
    // top side.
    if (all.radius.top_left_x > 0) {
      if (all.top.style > litehtml::border_style_hidden && all.top.width > 0)
        AddRound(box, all.top.color, all.radius.top_left_x, all.top.width);
      return;
    }
    const auto side = [this](const litehtml::border& border, const Position& place) {
      // The styles for no border and a hidden one come first in the library's enum, so whatever is
      // greater can be seen.
      if (border.style > litehtml::border_style_hidden) Fill(place, border.color);
    };
    side(all.top, {box.x, box.y, box.width, all.top.width});
    side(all.bottom, {box.x, box.bottom() - all.bottom.width, box.width, all.bottom.width});
    side(all.left, {box.x, box.y, all.left.width, box.height});
    side(all.right, {box.right() - all.right.width, box.y, all.right.width, box.height});
  }

  // --- The page's surroundings

  void import_css(std::string& text, const std::string& source, std::string& base) override {
    // The library goes on with this base for the sheet's own content, so addresses in it count
    // from the sheet and not from the page.
    base = Resolve(source.c_str(), base.c_str());
    if (const auto found = styleSheets.find(base); found != styleSheets.end())
      text = found->second;
    else if (!base.empty())
      missingStyleSheets.insert(base);
  }

  void get_client_rect(Position& client) const override { client = {0, 0, int(window.x), int(window.y)}; }

  void get_media_features(litehtml::media_features& media) const override {
    // Media queries are answered with the window given at the start, so another width needs a new
    // document.
    media.type = litehtml::media_type_screen;
    media.width = media.device_width = int(window.x);
    media.height = media.device_height = int(window.y);
  }

  // The interface demands these calls, but a LaidPage has no place for a title, a cursor or a
  // clip. Base addresses come with each call that needs one.
  void set_base_url(const char*) override {}
  void set_caption(const char*) override {}
  void set_cursor(const char*) override {}
  void set_clip(const Position&, const litehtml::border_radiuses&, bool, bool) override {}
  void del_clip() override {}
  void get_language(std::string&, std::string&) const override {}
  void link(const litehtml::document::ptr&, const litehtml::element::ptr&) override {}
  void on_anchor_click(const char*, const litehtml::element::ptr&) override {}
  litehtml::element::ptr create_element(const char*, const litehtml::string_map&,
                                        const litehtml::document::ptr&) override {
    // Null leaves it to the library to make its own element for the tag.
    return nullptr;
  }

  std::string Words() const {
    std::string words;
    // Comes from the tree of elements, so it needs no layout.
    if (const auto root = document->root()) root->get_text(words);
    return words;
  }

  std::set<std::string> missingStyleSheets, pictures;

 private:
  std::string Resolve(const char* source, const char* base) const {
    // Without a base, the address counts from the page. No source gives an empty text, which the
    // callers take as nothing to load.
    return source && *source ? Url::Resolve(base && *base ? base : url, source) : "";
  }

  TexturePtr TextureOf(const char* source, const char* base) const {
    const auto found = textures.find(Resolve(source, base));
    return found == textures.end() ? nullptr : found->second;
  }

  void Fill(const Position& place, const litehtml::web_color& color) {
    // What is clear or has no size adds no piece, which keeps the list short.
    if (color.alpha > 0 && !RectOf(place).IsEmpty()) page.pieces.push_back({RectOf(place), ColorOf(color)});
  }

  // A round box has four like corners and four like sides. Without a line it is filled.
  void AddRound(const Position& place, const litehtml::web_color& color, int radius, int line) {
    if (color.alpha == 0 || RectOf(place).IsEmpty()) return;
    // Corners can't be larger than half the box: a radius of 20 on a box of 30 by 10 becomes 5.
    // The line is then held within the radius.
    radius = std::min({radius, place.width / 2, place.height / 2, largestRadius});
    line = std::min(line, radius);
    // The sprite is white and gets its colour from the piece, so boxes of different colours and
    // sizes share one as long as radius and line agree.
    SpritePtr& sprite = roundShapes[{radius, line}];
    // With a line the inside is clear, so that the ring doesn't hide the background drawn before
    // it.
    const Color white = Color::White(), inside = {1, 1, 1, line > 0 ? 0.0f : 1.0f};
    if (!sprite)
      sprite = Shape{.radius = float(radius),
                     .top = inside,
                     .bottom = inside,
                     .line = float(line),
                     .lineTop = white,
                     .lineBottom = white}
                   .Draw("round box");
    page.pieces.push_back({RectOf(place), ColorOf(color), sprite});
  }

  void AddLink(const litehtml::element& anchor) {
    std::vector<Rect> areas;
    AddAreas(anchor, areas);
    // A link over three lines gives three entries with the same id and address.
    for (const Rect& area : areas) page.links.push_back({area, anchor.get_attr("id", ""), anchor.get_attr("href", "")});
  }

  const std::string url;
  const Files styleSheets;
  const Vector2 window;
  std::list<PageFont> fonts;
  std::map<std::string, TexturePtr> textures;
  std::map<std::pair<int, int>, SpritePtr> roundShapes;  // by radius and line
  LaidPage page;
  litehtml::document::ptr document;  // last: it calls back as it goes
};

HtmlDocument::HtmlDocument(const std::string& html, const std::string& url, const Files& styleSheets, Vector2 window)
    : container(std::make_unique<Container>(html, url, styleSheets, window)) {}
// Defined here because Container is complete only in this file, and unique_ptr needs that to
// delete it.
HtmlDocument::~HtmlDocument() = default;

// This set and the next belong to the container, so the references hold only as long as the
// document.
const std::set<std::string>& HtmlDocument::MissingStyleSheets() const { return container->missingStyleSheets; }
const std::set<std::string>& HtmlDocument::Pictures() const { return container->pictures; }
std::string HtmlDocument::Words() const { return container->Words(); }
LaidPage HtmlDocument::LayOut(const Files& pictures) { return container->LayOut(pictures); }

}  // namespace Engine
