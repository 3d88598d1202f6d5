#pragma once
#include "ui/kit/view.h"

class HeroVo;
class SWFLoader;

// A hero who is on offer: his picture with the signs of his grade and his kind.
class HeroPortrait final : public View {
public:
    static constexpr Extent SIZE{112, 128};
    explicit HeroPortrait(bool withGrade = true);
    ~HeroPortrait() override;
    void update(const HeroVo&);
    void clear();

private:
    Ref<SWFLoader> _picture;
    Ref<Image> _grade, _type;
};

// What he is worth in a duel all by himself. His card counts what he wears too, on a scale of its own.
inline constexpr std::string_view OWN_FIGHT = "Tư chất: ";

// His attack, speed, range and blood beneath each other; high figures stand out.
class HeroFigures final : public View {
public:
    static constexpr double LINE = 19;
    HeroFigures();
    void update(const HeroVo&);
    void clear();

private:
    std::array<Ref<GameTextField>, 4> _lines;
};
