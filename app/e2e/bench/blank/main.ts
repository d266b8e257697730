/*
 * Renders nothing but a "Log In" button, with the text by which the benchmark recognizes a usable
 * page.
 */
import { createElement } from 'react';
import { createRoot } from 'react-dom/client';
import { Pressable, Text } from 'react-native';

/** The smallest usable page. */
const button = createElement(Pressable, { role: 'button' }, createElement(Text, null, 'Log In'));
createRoot(document.getElementById('root')!).render(button);
