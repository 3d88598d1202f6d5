/*
 * Draws filled boxes and pictures through an SDL renderer, placed by look.place and faded by
 * look.alpha. The first blit() of a picture uploads a texture that stays with the picture, and
 * later ones find it there. Clips are a stack of screen rectangles, which both limit SDL's drawing
 * and let blit() skip what would not show.
 */
#include "runtime/sdlCanvas.h"

#include <SDL.h>

#include <numbers>

#include "runtime/picture.h"

namespace {

// SDL's blending multiplies by alpha itself, so the premultiplied colour is divided by it here,
// rounded to the nearest. 0x80400000 becomes 0x80800000: (64 * 255 + 64) / 128 = 128. The limit of
// 255 catches a colour that is larger than its alpha.
uint32_t straight(uint32_t pixel) {
    const uint32_t a = pixel >> 24;
    if (a == 255 || a == 0) return pixel;
    const auto part = [a](uint32_t c) { return std::min(255u, (c * 255 + a / 2) / a); };
    return a << 24 | part(pixel >> 16 & 255) << 16 | part(pixel >> 8 & 255) << 8 | part(pixel & 255);
}

class SdlTexture final : public CanvasTexture {
public:
    SdlTexture(SDL_Renderer* renderer, std::weak_ptr<const void> alive, const Pixels& pixels)
        : _renderer(renderer), _alive(std::move(alive)) {
        std::vector<uint32_t> out(pixels.argb.size());
        std::transform(pixels.argb.begin(), pixels.argb.end(), out.begin(), straight);
        opaque = std::all_of(out.begin(), out.end(), [](uint32_t pixel) { return pixel >> 24 == 255; });
        texture = SDL_CreateTexture(renderer, SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_STATIC, pixels.width,
                                    pixels.height);
        // The last argument is the length of a row in bytes, four for each pixel.
        if (texture) SDL_UpdateTexture(texture, nullptr, out.data(), pixels.width * 4);
    }
    ~SdlTexture() override {
        if (texture && !_alive.expired()) SDL_DestroyTexture(texture);  // an ended renderer took its textures along
    }
    bool belongsTo(const void* renderer) const override { return renderer == _renderer && !_alive.expired(); }

    SDL_Texture* texture = nullptr;
    bool opaque = false;

private:
    SDL_Renderer* _renderer;
    std::weak_ptr<const void> _alive;
};

class SdlCanvas final : public Canvas {
public:
    explicit SdlCanvas(SDL_Renderer* renderer) : _renderer(renderer) {}

    void fill(const Box& box, uint32_t rgb, double alpha) override {
        // Rounded to the nearest step: .5 gives 128. Below about .002 it is 0, and nothing is
        // drawn.
        const auto opacity = static_cast<Uint8>(std::clamp(alpha * look.alpha, 0.0, 1.0) * 255 + .5);
        if (!opacity || box.empty()) return;
        const SDL_Color colour{static_cast<Uint8>(rgb >> 16), static_cast<Uint8>(rgb >> 8), static_cast<Uint8>(rgb),
                               opacity};
        if (look.place.upright()) {
            const SDL_Rect area = rounded(look.place(box));
            SDL_SetRenderDrawBlendMode(_renderer, SDL_BLENDMODE_BLEND);
            SDL_SetRenderDrawColor(_renderer, colour.r, colour.g, colour.b, colour.a);
            SDL_RenderFillRect(_renderer, &area);
            return;
        }
        // A plain rectangle cannot be turned, so each corner is placed by itself.
        SDL_Vertex corners[4];
        const Point at[] = {{box.x, box.y}, {box.right(), box.y}, {box.right(), box.bottom()}, {box.x, box.bottom()}};
        for (int i = 0; i < 4; ++i) {
            const Point p = look.place(at[i]);
            corners[i] = {{static_cast<float>(p.x), static_cast<float>(p.y)}, colour, {0, 0}};
        }
        // Two triangles that share the diagonal from corner 0 to corner 2.
        const int order[] = {0, 1, 2, 0, 2, 3};
        SDL_SetRenderDrawBlendMode(_renderer, SDL_BLENDMODE_BLEND);
        SDL_RenderGeometry(_renderer, nullptr, corners, 4, order, 6);
    }

    void clip(const Box& box) override {
        SDL_Rect area = rounded(look.place(box));
        // An inner clip can only narrow the outer one. Where they do not meet, an empty rectangle
        // still goes on the stack, so that each unclip() takes off its own clip().
        if (!_clips.empty() && !SDL_IntersectRect(&area, &_clips.back(), &area)) area = {0, 0, 0, 0};
        _clips.push_back(area);
        apply();
    }
    void unclip() override {
        // Needs a clip() before it, since the stack must not be empty here.
        _clips.pop_back();
        apply();
    }
    bool sees(const Box& box) const override { return !hidden(rounded(look.place(box.grown(1)))); }

protected:
    void blit(const Picture& picture, const Box& source, const Box& target, bool smooth) override {
        const auto opacity = static_cast<Uint8>(std::clamp(look.alpha, 0.0, 1.0) * 255 + .5);
        // Tested before textureOf(), which may have to work out the pixels and upload them.
        if (!opacity || source.empty() || target.empty() || hidden(rounded(look.place(target)))) return;
        const SdlTexture& with = textureOf(picture);
        if (!with.texture) return;
        SDL_SetTextureAlphaMod(with.texture, opacity);
        // Copying without blending ignores the opacity, so it is used only when both picture and
        // look are fully opaque.
        SDL_SetTextureBlendMode(with.texture, with.opaque && opacity == 255 ? SDL_BLENDMODE_NONE : SDL_BLENDMODE_BLEND);
        SDL_SetTextureScaleMode(with.texture, smooth ? SDL_ScaleModeLinear : SDL_ScaleModeNearest);
        const SDL_Rect from = rounded(source);
        const Matrix& m = look.place;
        if (m.upright()) {
            // Rounding both edges can add a pixel: ten pixels from -0.5 to 9.5 would reach from -1
            // to 10, which makes eleven. The next two steps restore the source's size when the
            // scaled size is within .01 of it.
            SDL_Rect to = rounded(m(target));
            // A picture at its own size keeps it, wherever it is rounded to: one pixel less would blur its letters.
            if (std::abs(std::abs(m.a) * target.width - from.w) < .01) to.w = from.w;
            if (std::abs(std::abs(m.d) * target.height - from.h) < .01) to.h = from.h;
            if (!to.w || !to.h) return;
            // Mirroring has no place in the target rectangle, so the signs of a and d become
            // flips.
            const int flip = (m.a < 0 ? SDL_FLIP_HORIZONTAL : 0) | (m.d < 0 ? SDL_FLIP_VERTICAL : 0);
            if (!flip)
                SDL_RenderCopy(_renderer, with.texture, &from, &to);
            else
                SDL_RenderCopyEx(_renderer, with.texture, &from, &to, 0, nullptr, static_cast<SDL_RendererFlip>(flip));
            return;
        }
        // A turned picture: its size along its own axes, about its middle. What mirrors it flips it first.
        const double width = target.width * std::hypot(m.a, m.b), height = target.height * std::hypot(m.c, m.d);
        const Point middle = m(target.centre());
        const SDL_FRect to{static_cast<float>(middle.x - width / 2), static_cast<float>(middle.y - height / 2),
                           static_cast<float>(width), static_cast<float>(height)};
        // The angle is that of the picture's own x axis after placing. A negative determinant
        // means mirrored, and since the x axis is already right, the y axis is flipped. With a =
        // 0, b = 1, c = 1, d = 0 that makes 90 degrees and a vertical flip.
        const double angle = std::atan2(m.b, m.a) * 180 / std::numbers::pi;
        SDL_RenderCopyExF(_renderer, with.texture, &from, &to, angle, nullptr,
                          m.a * m.d - m.b * m.c < 0 ? SDL_FLIP_VERTICAL : SDL_FLIP_NONE);
    }

private:
    // Rounds the edges, not the size, so that boxes which share an edge meet without a gap: 0 to
    // 1.5 and 1.5 to 3 become 0 to 2 and 2 to 3. The limits keep the values and their differences
    // within an int.
    static SDL_Rect rounded(const Box& box) {
        const auto whole = [](double v) { return static_cast<int>(std::lround(std::clamp(v, -1e8, 1e8))); };
        const int left = whole(box.x), top = whole(box.y);
        return {left, top, whole(box.right()) - left, whole(box.bottom()) - top};
    }
    // An empty area counts as hidden too, as SDL finds no intersection with it.
    bool hidden(const SDL_Rect& area) const {
        SDL_Rect screen{};
        if (!_clips.empty())
            screen = _clips.back();
        else
            SDL_RenderGetViewport(_renderer, &screen);
        return !SDL_HasIntersection(&area, &screen);
    }
    void apply() {
        // An empty rectangle would switch clipping off.
        static constexpr SDL_Rect nothing{-2, -2, 1, 1};
        if (_clips.empty())
            SDL_RenderSetClipRect(_renderer, nullptr);
        else
            SDL_RenderSetClipRect(_renderer, SDL_RectEmpty(&_clips.back()) ? &nothing : &_clips.back());
    }
    const SdlTexture& textureOf(const Picture& picture) {
        const Pixels& pixels = picture.pixels();  // asked for each time, since a picture that nobody asks for is let go
        for (const auto& known : picture.textures)
            if (known->belongsTo(_renderer)) return static_cast<const SdlTexture&>(*known);
        // Kept even when SDL could not make the texture: blit() then draws nothing, and the upload
        // is not tried again on each call. The reference returned stays good when the list grows,
        // since the list holds only pointers.
        picture.textures.push_back(std::make_unique<SdlTexture>(_renderer, _alive, pixels));
        return static_cast<const SdlTexture&>(*picture.textures.back());
    }

    SDL_Renderer* _renderer;
    // Textures hold this weakly. Once the canvas ends they match no renderer, not even a new one
    // at the same address.
    std::shared_ptr<const void> _alive = std::make_shared<char>();
    // In screen pixels, the innermost last, each already cut to the one before.
    std::vector<SDL_Rect> _clips;
};

}  // namespace

std::unique_ptr<Canvas> canvasOn(SDL_Renderer* renderer) { return std::make_unique<SdlCanvas>(renderer); }
