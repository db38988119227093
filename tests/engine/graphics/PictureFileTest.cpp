/*
 * Tests that pictures are decoded when they are whole and of bearable size, and refused otherwise.
 * Encoded makes a small green PNG or JPEG in memory, and With overwrites bytes in it, so each
 * broken file differs from a good one in a known place. The last test goes through the game's file
 * system and shows that a broken patched picture gives way to the delivered one.
 */
#include "engine/graphics/PictureFile.h"

#include <SDL_image.h>

#include <array>

#include "engine/graphics/Pictures.h"
#include "engine/graphics/Pixels.h"
#include "platform/files/FileUtil.h"
#include "tests/GameTest.h"

namespace {

std::string Encoded(const char* kind) {
  const Surface pixels = MakeSurface(30, 20);
  SDL_FillRect(pixels.get(), nullptr, 0xFF00FF00);
  // Must hold the whole encoded file, because a memory stream cannot grow.
  std::array<char, 4096> bytes;
  SDL_RWops* memory = SDL_RWFromMem(bytes.data(), bytes.size());
  *kind == 'p' ? IMG_SavePNG_RW(pixels.get(), memory, 0) : IMG_SaveJPG_RW(pixels.get(), memory, 0, 90);
  // The 0 passed to the encoder leaves the stream open, so its position still tells how many bytes
  // were written.
  std::string file(bytes.data(), static_cast<std::size_t>(SDL_RWtell(memory)));
  SDL_RWclose(memory);
  return file;
}

// Overwrites without changing the length, so the offsets of what follows stay valid. The place
// must lie within the file.
std::string With(std::string file, std::size_t at, std::string_view other) {
  return file.replace(at, other.size(), other);
}

using namespace std::string_literals;  // NOLINT: bytes with zeros in them

TEST(PictureFileTest, OnlySoundPicturesAreDecoded) {
  const std::string png = Encoded("png"), jpeg = Encoded("jpg");
  for (const std::string& file : {png, jpeg}) {
    const Surface pixels = DecodePicture(file);
    ASSERT_TRUE(pixels);
    EXPECT_EQ(pixels->w, 30);
    EXPECT_EQ(pixels->h, 20);
    // The shift comes before the mask, so this is the green byte. JPEG loses a little, hence the
    // tolerance.
    EXPECT_NEAR(RowOf(*pixels, 10)[10] >> 8 & 255, 255, 2);
  }
  // The start of the frame, which holds the picture's size, and the start of the scan with its
  // data.
  const std::size_t frame = jpeg.find("\xFF\xC0"), scan = jpeg.find("\xFF\xDA");
  const auto withFurtherScans = [&](int count) {
    // Repeats the scan without the two bytes of the end marker. The copies go in before the first
    // scan, so 19 of them make twenty, and the frame before them keeps its offset.
    std::string file = jpeg;
    while (count-- > 0) file.insert(scan, jpeg.substr(scan, jpeg.size() - 2 - scan));
    return file;
  };
  // In a PNG the width is at 16 and the height at 20, after the signature of 8 bytes and the
  // length and type of the first chunk. In a JPEG the height is 5 bytes after the start of the
  // frame marker and the width 7. The last 12 bytes of a PNG are its end chunk, and the header is
  // complete only after 33, so 30 cuts into it.
  const std::map<std::string, std::string> files{
      {"nothing", ""},
      {"a login page", "<!DOCTYPE html><html><body>Welcome to the Grand Hotel</body></html>"},
      {"a drawing", R"(<svg xmlns="http://www.w3.org/2000/svg" width="24000" height="24000"></svg>)"},
      {"a PNG too wide", With(png, 16, "\0\0\xB5\x40"s)},
      {"a PNG too high", With(png, 20, "\0\0\x10\x01"s)},
      {"a PNG without end", png.substr(0, png.size() - 12)},
      {"a PNG cut short", png.substr(0, 30)},
      {"a damaged PNG", With(png, png.size() - 20, "damage")},
      {"a JPEG too high", With(jpeg, frame + 5, "\x10\x01")},
      {"a JPEG too wide", With(jpeg, frame + 7, "\xFF\xFF")},
      {"a JPEG cut short", jpeg.substr(0, frame + 6)},
      {"a JPEG whose last lines are missing", jpeg.substr(0, jpeg.size() - 8)},
      {"a JPEG of a hundred scans", withFurtherScans(100)},
      {"a large JPEG of twenty scans", With(withFurtherScans(19), frame + 5, "\x0F\xFF\x0F\xFF")},
  };
  for (const auto& [fault, file] : files) EXPECT_FALSE(DecodePicture(file)) << fault;
}

TEST(PictureFileTest, AJpegMadeForPrintHasItsOwnColours) {
  // One block of eight by eight pixels: all of the red light comes back from its four inks, but no other.
  const std::string tables = "\xFF\xDB\0\x43\0"s + std::string(64, '\xFE') +  // steps between brightnesses
                             "\xFF\xC4\0\x14\0\1"s + std::string(15, '\0') + "\3" +  // codes
                             "\xFF\xC4\0\x14\x10\1"s + std::string(16, '\0');
  const Surface pixels = DecodePicture("\xFF\xD8" + tables +
                                       "\xFF\xC0\0\x14\x08\0\x08\0\x08\4\1\x11\0\2\x11\0\3\x11\0\4\x11\0"s +
                                       "\xFF\xDA\0\x0E\4\1\0\2\0\3\0\4\0\0\x3F\0\x41\x8C\x8F\xFF\xD9"s);
  ASSERT_TRUE(pixels);
  const std::uint32_t pixel = RowOf(*pixels, 4)[4];
  // Opaque, with red at least 0xFA. In the lower half green stands above blue, so the next bound
  // keeps green at 4 or less.
  EXPECT_GT(pixel, 0xFFFA0000);
  EXPECT_LT(pixel & 0xFFFF, 0x0500);
}

TEST(PictureFileTest, RemarksInAPngAreNotEvenRead) {
  // Its name has letters that stop the decoder, so this fails when it sees the chunk.
  const std::string remark = "\0\0\0\4a\1\1\1text\0\0\0\0"s;
  // 33 is the end of the header chunk: 8 bytes of signature and 25 for the chunk with its length,
  // type and checksum.
  EXPECT_TRUE(DecodePicture(Encoded("png").insert(33, remark)));
}

TEST_F(GameTest, APatchedPictureThatIsNoneGivesWayToTheDeliveredOne) {
  constexpr std::string_view path = "MIRELOT_M_RES/image/family/renaming.png";
  // Noted before the patch is written, to compare with at the end.
  const Size delivered = The<Pictures>().Find(path).size;
  const std::string patched = FileUtil::RelativePathToFullPath(path, true);
  FileUtil::SetLoadFromWriteablePath(true);
  FileUtil::ReplaceFile(patched, Encoded("png"));
  The<Pictures>().OnFilesArrived();
  EXPECT_EQ(The<Pictures>().Find(path).size, (Size{30, 20}));

  FileUtil::ReplaceFile(patched, "<html></html>");
  // Has nothing in memory yet, so it must read the file again as after a restart. It needs the
  // game's own functions for finding and discarding files.
  Pictures nextRun;
  nextRun.locate = The<Pictures>().locate;
  nextRun.discard = The<Pictures>().discard;
  EXPECT_EQ(nextRun.Find(path).size, delivered);
  // The broken file is removed as well, so it is not tried again.
  EXPECT_FALSE(FileUtil::CheckFileExistWithFullPath(patched));
}

}  // namespace
