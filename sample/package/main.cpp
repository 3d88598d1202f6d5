// Packs pictures, PNG or JPEG, as the client loads them:
//   sample_pack FILE PICTURE                     a single picture
//   sample_pack FILE NAME PICTURE NAME PICTURE…  a package of pictures with their names
#include <iostream>

#include "package/packageWriter.h"
#include "runtime/files.h"
#include "runtime/picture.h"

namespace {

// Gives the file's bytes unchanged. The size is read only to recognize the format: a width of 0
// counts as neither PNG nor JPEG.
std::vector<uint8_t> pictureIn(const std::filesystem::path& file) {
    const auto bytes = Folder(file.parent_path()).read(file.filename().string());
    if (!bytes) throw std::runtime_error("can't read " + file.string());
    if (!imageSize(*bytes).width) throw std::runtime_error(file.string() + " is neither PNG nor JPEG");
    return *bytes;
}

// Takes names at even places and the picture files right after them. Width and height come from
// the pictures themselves.
std::vector<uint8_t> packageOf(const std::vector<std::string>& namesAndPictures) {
    PackageWriter writer;
    for (size_t i = 0; i + 1 < namesAndPictures.size(); i += 2) {
        const auto picture = pictureIn(namesAndPictures[i + 1]);
        const auto [width, height] = imageSize(picture);
        writer.picture(namesAndPictures[i], width, height, picture);
    }
    return writer.file();
}

}  // namespace

int main(int count, char** arguments) try {
    const std::vector<std::string> words(arguments + 1, arguments + count);
    // With FILE counted, a single picture makes two words, and pairs make an odd number: 3 words
    // are one named picture, while 4 would leave a name or a picture alone.
    if (words.size() < 2 || (words.size() > 2 && words.size() % 2 == 0)) {
        std::cerr << "sample_pack FILE PICTURE\nsample_pack FILE NAME PICTURE...\n";
        return 2;
    }
    // A bare file name has no parent path; made absolute, it has the current folder to write into.
    const auto file = std::filesystem::absolute(words[0]);
    const std::vector<std::string> packed(words.begin() + 1, words.end());
    // A single picture is wrapped as it is, without a package directory or a name.
    const auto content = wrapped(packed.size() == 1 ? pictureIn(packed[0]) : packageOf(packed));
    if (const auto error = Folder(file.parent_path()).write(file.filename().string(), content))
        throw std::system_error(error, file);
    return 0;
} catch (const std::exception& error) {
    std::cerr << error.what() << "\n";
    return 1;
}
