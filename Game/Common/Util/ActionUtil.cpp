/*
 * Builds one endless attention-seeking animation and starts it on the node it is given.
 */
#include "Game/Common/Util/ActionUtil.h"

#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Scene/Node.h"

using namespace engine;

Action* ActionUtil::runShakeAction(Node* node)
{
    if (!node)
        return nullptr;
    constexpr float large = 1.1f;
    constexpr float tilt = 15;
    // A round lasts 2.5 seconds: 0.6 of pulsing, 0.5 of rest, 0.6 of tilting and 0.8 of rest. It
    // ends at scale 1 and rotation 0, so the next one starts without a jump.
    return node->runAction(RepeatForever::create(Sequence::create({
        ScaleTo::create(0.2f, large),
        ScaleTo::create(0.1f, 1),
        ScaleTo::create(0.2f, large),
        ScaleTo::create(0.1f, 1),
        Delay::create(0.5f),
        RotateTo::create(0.1f, tilt),
        RotateTo::create(0.2f, -tilt),
        RotateTo::create(0.1f, tilt),
        RotateTo::create(0.2f, 0),
        Delay::create(0.8f),
    })));
}
