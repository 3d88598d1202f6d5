/*
 * Loads the recharge steps and choices as lists, and the activation and potential records by id.
 * potentialCost joins the last two to tell what a jewel's next attempt costs.
 */
#include "data/jewelryActivity.h"

namespace {

std::vector<JewactTemplateData> steps;
const TableFile stepFile("app_artisanRecharge.csv", steps, [](const Row& row, auto& d) { row(0, d.id, d.times); });

std::vector<int> choices;
const TableFile choiceFile("app_JewelrySelect.csv", choices, [](const Row& row, auto& d) { row(0, d); });

SparseList<JewelryActiveTemplateData> activations;
const TableFile activationFile("app_jewelryActivate.csv", activations, [](const Row& row, auto& d) {
    row(0, d.id, d.cost);
    return d.id;
});

SparseList<JewelryPotentialTemplateData> potentials;
const TableFile potentialFile("app_jewelryPotential.csv", potentials, [](const Row& row, auto& d) {
    row(0, d.id);
    // Slots count from 1, so slot 0 is not filled here. Slot 1 reads columns 1 and 3, slot 5 reads
    // 13 and 15; the column between is passed over.
    for (int index = 1; index <= 5; ++index) d.poten[index] = {index, row.i(3 * index - 2), row.i(3 * index)};
    row(17, d.cost);
    return d.id;
});

}  // namespace

const std::vector<JewactTemplateData>& jewactData() { return steps; }
const std::vector<int>& jewactSelectData() { return choices; }
const SparseList<JewelryActiveTemplateData>& jewelryActiveData() { return activations; }
const SparseList<JewelryPotentialTemplateData>& jewelryPotentialData() { return potentials; }

const std::array<Prize, 3>& potentialCost(int code, bool isFirst) {
    // A first attempt takes the activation cost if there is one for this code; otherwise it costs
    // the same as later ones.
    const auto* const first = isFirst ? jewelryActiveData().find(code) : nullptr;
    return first ? first->cost : jewelryPotentialData().find(code)->cost;
}
