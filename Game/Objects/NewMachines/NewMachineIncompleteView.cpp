/*
 * Loads the still picture of an item from the resource folder and takes its size for the node.
 */
#include "Game/Objects/NewMachines/NewMachineIncompleteView.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Session/Application/GameApplication.h"

bool NewMachineIncompleteView::init()
{
    const std::string file = QMUtils::getResourcePath() + "/" + std::to_string(m_itemId) + "/incomplete.png";
    // The file is looked up before the texture manager is asked; a missing file and a failed load
    // both end as null.
    engine::Sprite* const picture =
        QMUtils::isImageResourceAvailable(file)
            ? getApp()->getTextureManager()->spriteWithFileNameSafeToTexSet(file.c_str(), false)
            : nullptr;
    if (!picture)
        return false;
    picture->setScale(engine::Director::instance()->getContentScaleFactor());
    addChild(picture);
    setContentSize(picture->getContentSize());
    return true;
}
