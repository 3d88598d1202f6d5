#include "runtime/canvas.h"

#include "runtime/picture.h"

namespace {

// Texts and drawings are made in screen pixels, a glow is given in the object's units: it keeps its width on every
// screen.
Effects inPixels(Effects effects, double scale) {
    for (Effect& effect : effects)
        if (effect.kind == Effect::Glow) {
            effect.blurX = static_cast<float>(effect.blurX / scale);
            effect.blurY = static_cast<float>(effect.blurY / scale);
        }
    return effects;
}

}  // namespace

void Canvas::picture(const Picture& picture, const Box& source, const Box& target, bool smooth) {
    if (look.effects.empty()) return blit(picture, source, target, smooth);
    if (source.empty() || target.empty()) return;  // a bar at its end has no scale
    const double scaleX = target.width / source.width, scaleY = target.height / source.height;
    const auto& changed = picture.with(scaleX == 1 ? look.effects : inPixels(look.effects, scaleX));
    const bool whole = source.width == picture.width() && source.height == picture.height();
    if (!whole)
        return blit(*changed.picture,
                    {source.x - changed.offset.x, source.y - changed.offset.y, source.width, source.height}, target,
                    smooth);
    const Box all{0, 0, double(changed.picture->width()), double(changed.picture->height())};
    blit(*changed.picture, all,
         {target.x + changed.offset.x * scaleX, target.y + changed.offset.y * scaleY, all.width * scaleX,
          all.height * scaleY},
         smooth);
}
