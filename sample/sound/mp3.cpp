/*
 * Packs one or two channels into an MP3 in memory with LAME. The settings must come before
 * lame_init_params, then the samples, then the flush. Both channels must be equally long, as the
 * length of the left one is used for both.
 */
#include "mp3.h"

#include <lame/lame.h>

#include <memory>
#include <stdexcept>

std::vector<uint8_t> encodeMp3(std::span<const Wave> channels, int kilobits) {
    const std::unique_ptr<lame_global_flags, int (*)(lame_global_flags*)> lame(lame_init(), lame_close);
    // With a single channel both names stand for the same wave.
    const Wave &left = channels.front(), &right = channels.back();
    lame_set_in_samplerate(lame.get(), RATE);
    lame_set_out_samplerate(lame.get(), RATE);
    lame_set_num_channels(lame.get(), int(channels.size()));
    lame_set_mode(lame.get(), channels.size() == 1 ? MONO : JOINT_STEREO);
    lame_set_brate(lame.get(), kilobits);
    lame_set_quality(lame.get(), 2);
    if (lame_init_params(lame.get()) < 0) throw std::runtime_error("MP3 can't be made so");
    std::vector<uint8_t> file(left.size() * 5 / 4 + 16'384);  // the most that the library may need
    const int size = lame_encode_buffer_ieee_float(lame.get(), left.data(), right.data(), int(left.size()), file.data(),
                                                   int(file.size()));
    // A negative size is an error code and is passed on, so the check below covers both steps. The
    // flush brings out the last frames, which the encoder still holds.
    const int rest = size < 0 ? size : lame_encode_flush(lame.get(), file.data() + size, int(file.size()) - size);
    if (rest < 0) throw std::runtime_error("a sound could not be packed");
    file.resize(size_t(size + rest));
    return file;
}
