#include "engine/graphics/Pictures.h"

#include <filesystem>
#include <future>
#include <optional>
#include <unordered_map>

#include "engine/graphics/art/StandIn.h"
#include "engine/graphics/art/SvgFile.h"
#include "engine/graphics/PictureFile.h"
#include "engine/graphics/Pixels.h"

/// A picture with its path: the file's own pixels where there is a file, else the stand-in's.
class Pictures::Entry final : public Picture {
 public:
  Entry(const Pictures& owner, std::string_view path)
      : Picture(SizeOfStandIn(path, owner.CaptionOf(path))), owner(owner), path(path) {}

  Surface Paint(float pixelsPerPoint) const override {
    owner.pixelsPerPoint = pixelsPerPoint;
    // `get` waits for the thread and leaves the future empty, so these pixels serve once and
    // `PaintAhead` may start again.
    Surface ready = ahead.valid() ? ahead.get() : nullptr;
    if (!file.empty()) {
      // The pixels read for the size serve the first painting; a later one reads the file again.
      // Should that fail, what follows stands in.
      Surface pixels = unpainted ? std::move(unpainted) : Load(file);
      if (pixels) return pixels;
    }
    if (ready && scaleAhead == pixelsPerPoint) return ready;
    if (drawing) return drawing->Paint(Caption(), pixelsPerPoint);
    if (strip) return PaintDigits(*strip, path, pixelsPerPoint);
    const std::string words = Caption();
    return PaintStandIn(path, words.empty() && owner.title ? owner.title(path) : words, pixelsPerPoint);
  }

  void PaintAhead() {
    const bool wasSeen = inColour.texture != nullptr;
    if (!drawing || !file.empty() || wasSeen || ahead.valid()) return;
    if (!Caption().empty()) return;  // only the game's own thread writes letters
    // Set before the thread starts and left alone while `ahead` is valid, since the thread reads
    // it.
    scaleAhead = owner.pixelsPerPoint;
    ahead = std::async(std::launch::async, [this] { return drawing->Paint("", scaleAhead); });
  }

  void LookForFile() {
    // `arrivals` starts at 1 and `lastLook` at 0, so a new entry looks at least once.
    if (lastLook == owner.arrivals) return;
    lastLook = owner.arrivals;
    std::error_code ignored;
    std::string found = owner.Locate(path);
    Surface pixels;
    // A file that cannot be read and is discarded makes way for the next one `Locate` names, until
    // one is good, has to stay or is the one already taken.
    while (found != file && std::filesystem::is_regular_file(found, ignored)) {
      pixels = Load(found);
      if (pixels || !owner.discard || !owner.discard(found)) break;
      found = owner.Locate(path);
    }
    if (found == file) return;
    if (!pixels) return LookForDrawing(found);
    TakeFile(std::move(found), std::move(pixels));
  }

  void BecomeFace(Surface pixels) {
    isFace = true;
    // Counts as having looked, so the face is kept until files arrive again.
    lastLook = owner.arrivals;
    TakeFile(path, std::move(pixels));
  }

  void LookForDrawing(std::string_view place) {
    if (!file.empty() || drawing) return;
    const std::size_t name = place.rfind('/') + 1, dot = place.rfind('.');
    const bool hasEnding = dot != place.npos && dot > name;
    const std::string whole(place.substr(0, hasEnding ? dot : place.size()));
    drawing = ReadSvgFile(whole + ".svg");
    // "door_7" without a drawing of its own takes that of its whole series, "door".
    const std::size_t series = whole.find_last_not_of("0123456789");
    // For "door_7.png" `whole` is "door_7" and `series` is 4, the underscore, so "door.svg" is
    // tried.
    if (!drawing && series + 1 < whole.size() && series > name && whole[series] == '_')
      drawing = ReadSvgFile(whole.substr(0, series) + ".svg");
    if (drawing) size = drawing->size;
  }

  void BecomeStrip(const DigitCells& cells) {
    if (strip || drawing || !file.empty()) return;
    strip = cells;
    size = cells.GetSize();
    inColour = inGrey = {};
  }

 private:
  const Pictures& owner;
  std::string path;
  std::string file;  // "": there is none
  std::uint32_t lastLook = 0;
  bool isFace = false;        // of a player, always shown small
  mutable Surface unpainted;  // read for its size, waiting to be drawn
  std::optional<DigitCells> strip;
  std::optional<SvgDrawing> drawing;
  float scaleAhead = 1;
  mutable std::future<Surface> ahead;  // last: it uses the others until it is there

  std::string Caption() const { return owner.CaptionOf(path); }

  Surface Load(const std::string& from) const { return isFace ? ReadFaceFile(from) : ReadPictureFile(from); }

  void TakeFile(std::string from, Surface pixels) {
    file = std::move(from);
    unpainted = std::move(pixels);
    size = {static_cast<float>(unpainted->w), static_cast<float>(unpainted->h)};
    inColour = inGrey = {};
  }
};

struct Pictures::Store {
  struct Hash : std::hash<std::string_view> {
    using is_transparent = void;
  };
  // Entries stay where they are when the table grows, which the references given out and the
  // thread's `this` rely on.
  std::unordered_map<std::string, Entry, Hash, std::equal_to<>> entries;
};

Pictures::Pictures() : store(std::make_unique<Store>()) {}
Pictures::~Pictures() = default;

Pictures::Entry& Pictures::At(std::string_view path) {
  auto found = store->entries.find(path);
  if (found == store->entries.end()) found = store->entries.try_emplace(std::string(path), *this, path).first;
  return found->second;
}

Pictures::Entry& Pictures::Take(std::string_view path) {
  Entry& entry = At(path);
  entry.LookForFile();
  return entry;
}

const Picture& Pictures::Find(std::string_view path) { return Take(path); }

void Pictures::AddFace(std::string_view file, Surface pixels) { At(file).BecomeFace(std::move(pixels)); }

void Pictures::PaintAhead(std::string_view path) { Take(path).PaintAhead(); }

const Picture& Pictures::FindStrip(std::string_view path, Size cell, char first) {
  Entry& entry = Take(path);
  // `Take` has looked for a file and a drawing by now, and either of them wins over the strip.
  entry.BecomeStrip({cell, first});
  return entry;
}
