import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { ZynDropdownSelection } from '../../../Components/ZynDropdownSelection';
import { ZynText } from '../../../Components/ZynText';
import type { Choose } from '../../../Device/contacts';
import { Space } from '../../../Theme';

interface Question {
  title: string;
  options: string[];
  answer: (place: number | undefined) => void;
}

/**
 * `choose` opens a drawer with the options. It resolves with the index of the chosen option, or with undefined if the
 * customer closes the drawer.
 */
export function useChoice() {
  const [question, setQuestion] = useState<Question>();
  const [isOpen, setIsOpen] = useState(false);
  const answer = (place?: number) => {
    setIsOpen(false);
    question?.answer(place);
  };
  const choose: Choose = (title, options) =>
    new Promise((resolve) => {
      setQuestion({ title, options, answer: resolve });
      setIsOpen(true);
    });
  return {
    choose,
    drawer: (
      <ZynDrawer visible={isOpen} multipleScreens onClose={() => answer()} childrenStyle={styles.choice}>
        <ZynText as="title">{question?.title}</ZynText>
        <ZynDropdownSelection
          list={question?.options ?? []}
          values={(question?.options ?? []).map((_, place) => place)}
          handleSelection={answer}
        />
      </ZynDrawer>
    ),
  };
}

const styles = StyleSheet.create({ choice: { flexShrink: 1, gap: Space.large, paddingHorizontal: Space.page } });
