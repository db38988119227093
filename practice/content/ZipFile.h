/*
 * Builds a zip archive entirely in memory with libzip and returns its bytes. The entries are added
 * first, written out when the archive is closed, and then read back from the same growing buffer.
 */
#pragma once

#include <zip.h>

#include <string>
#include <vector>

struct PackedText {
  std::string name, text;
  bool isLink = false;
};

/// The bytes of an archive with these files, packed without compression.
inline std::string ZipFile(const std::vector<PackedText>& files) {
  zip_source_t* bytes = zip_source_buffer_create(nullptr, 0, 0, nullptr);
  // Closing the archive gives up one reference to the buffer; this second one keeps it readable
  // afterwards, until zip_source_free.
  zip_source_keep(bytes);
  zip_t* archive = zip_open_from_source(bytes, ZIP_TRUNCATE, nullptr);
  for (const PackedText& file : files) {
    const auto index = static_cast<zip_uint64_t>(
        file.name.ends_with('/')
            ? zip_dir_add(archive, file.name.c_str(), 0)
            : zip_file_add(archive, file.name.c_str(),
                           zip_source_buffer(archive, file.text.data(), file.text.size(), 0), 0));
    zip_set_file_compression(archive, index, ZIP_CM_STORE, 0);
    // 0120777 is the Unix mode of a symbolic link, and Unix modes belong in the upper 16 bits. The
    // text of such an entry is the path it points to.
    if (file.isLink) zip_file_set_external_attributes(archive, index, 0, ZIP_OPSYS_UNIX, 0120777u << 16);
  }
  zip_close(archive);

  zip_source_open(bytes);
  zip_source_seek(bytes, 0, SEEK_END);
  std::string content(static_cast<std::size_t>(zip_source_tell(bytes)), '\0');
  zip_source_seek(bytes, 0, SEEK_SET);
  zip_source_read(bytes, content.data(), content.size());
  zip_source_close(bytes);
  zip_source_free(bytes);
  return content;
}
