#pragma once

#include "Engine/Scene/Node.h"

#include <span>
#include <string>

namespace engine
{
class Sprite;
}

class INewMachineController;
class NewMachineOutputLevelPopup;

/// The bar that follows a newer machine while the player refills it. A child of the machine's view.
class NewMachineRefillBar : public engine::Node
{
public:
    static NewMachineRefillBar* create();
    ~NewMachineRefillBar() override;

    void showRefileProgressBar();

private:
    void preInput(engine::Object* parameters);
    void postInput(engine::Object* parameters);
    void updateProgressBarPosition(float = 0);
};

/// What the views of a finished machine and its plug-ins do alike.
namespace NewMachineViewParts
{
/// The normal one without a farm.
int getMapState();
/// Whether taps on the machine count now.
bool acceptsTaps(const INewMachineController* controller);

/// The node's middle in the world; the zero point for null.
engine::Point getPlace(const engine::Node* node);
float getItemScale(int itemId);
engine::Sprite* addToMiddle(engine::Node* area, const std::string& frame);
/// What an input holds, oldest first. The name of each frame goes on with the material and its place.
void addMaterials(engine::Node* area, const std::string& frameStart, std::span<const int> materials);
/// Brings the places for products in front of the tray, the later ones before the earlier ones.
void orderTray(std::span<const engine::Ref<engine::Node>> places);
/// A product's icon, packed into the farm's own texture. Null without the file.
engine::Sprite* createIcon(const char* path);

/// Always for the first time, then now and then.
void playStartSound(int itemId, bool always);
void playFinishSound(int itemId);

/// The stars of mastery over the machine, until all are filled. The popup is made when it is needed first.
void showMastery(engine::Node* view, INewMachineController* controller, engine::Weak<NewMachineOutputLevelPopup>& popup,
                 const engine::Point& position, engine::Node* outputPlace);
}
