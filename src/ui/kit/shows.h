#pragma once

// What a window or a scene is opened with. The action that leads there hands it over, so neither knows the other:
//     class SealPanel final : public BasePanel, public Shows<Long> {
//         void show(Long heroId) override;
template <class... Data>
class Shows {
public:
    virtual void show(Data...) = 0;

protected:
    ~Shows() = default;
};
