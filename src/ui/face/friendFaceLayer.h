#pragma once
#include "com/zolt/views/component/controls/swfLoader.h"
#include "ui/component/textFieldIcon.h"
#include "util/platformUtil.h"

struct FriendMarks {
    std::string openId{};  // on the hosting platform
    Membership member{};
    bool isInvite = false;  // he came by the player's invitation
};

// Stands in for the player's own buttons while he visits somebody: whose home this is, and the way back.
//     face.updateFriendImg(friend.image, marks);   // when the visit begins
//     face.update(reply.name, reply.level);        // when the home has arrived, see FriendUserData
class FriendFaceLayer final : public View {
public:
    FriendFaceLayer();
    void updateFriendImg(std::string_view pictureUrl, FriendMarks = {});
    void updataNpcImg(std::string_view heroKey, FriendMarks = {});  // of the friend that every player has
    void update(std::string_view name, int level = 1);

private:
    void expect(FriendMarks);  // nothing of the visit before stands beside the new face
    std::string nameHtml(std::string_view name) const;
    const Ref<SWFLoader> _img = make<SWFLoader>(), _npcImg = make<SWFLoader>();
    const Ref<TextFieldIcon> _nameLabel = make<TextFieldIcon>(120);
    Ref<GameTextField> _lvLabel;
    Ref<Image> _inviteImg;
    FriendMarks _marks;
};
