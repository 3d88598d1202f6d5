#pragma once
#include "data/table.h"

struct AnswerData {  // a question of the quiz
    std::string id, question, choice1, choice2, choice3, choice4;
    std::string daan;  // the right choice
};
const Table<AnswerData>& answerquestionsData();
